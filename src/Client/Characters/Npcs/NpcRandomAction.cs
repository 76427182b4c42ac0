/// <summary>Makes an NPC play a random animation from time to time, instead of always standing still.</summary>
public sealed class NpcRandomAction : Component
{
    const float ShortestPause = 5, LongestPause = 15;

    double m_nextActionTime;
    string[] m_actionMotionNames = [];

    /// <summary>Animations that are never chosen at random, because they would look strange without a partner or beside a stall.</summary>
    string[] excludeMotionNames = ["cm_greet", "cm_talk", "npc_tell"];

    /// <summary>Sets the animations that are never chosen at random. Takes effect with the next animation.</summary>
    public void SetNpcElement(string[] names) => excludeMotionNames = names;

    protected override void OnStart()
    {
        m_nextActionTime = Clock.FixedNow + GameRandom.Range(ShortestPause, LongestPause);
        if (Object.Get<Animator>() is { } animator)
            m_actionMotionNames = [.. animator.States.Select(state => state.Name).Except([animator.DefaultName, .. excludeMotionNames])];
    }

    protected override void OnFixedStep()
    {
        if (m_actionMotionNames.Length == 0 || Clock.FixedNow <= m_nextActionTime || Object.Get<Animator>() is not { } animator)
            return;
        var name = m_actionMotionNames[GameRandom.Range(0, m_actionMotionNames.Length)];
        animator.CrossFade(name);
        animator.Queue(animator.DefaultName);
        m_nextActionTime = Clock.FixedNow + GameRandom.Range(ShortestPause, LongestPause) + (animator[name]?.Length ?? 0);
    }
}
