/// <summary>Makes a person play another motion than standing from time to time.</summary>
public sealed class NpcRandomAction : Component
{
    const float ShortestPause = 5, LongestPause = 15;

    double m_nextActionTime;
    string[] m_actionMotionNames = [];

    /// <summary>Motions that are never played at random, since they would look odd without a partner or beside a stall.</summary>
    string[] excludeMotionNames = ["cm_greet", "cm_talk", "npc_tell"];

    /// <summary>Sets the motions that are never played at random, from the next motion on.</summary>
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
