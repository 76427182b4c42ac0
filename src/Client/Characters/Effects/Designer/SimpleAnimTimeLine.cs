/*
 * Steps through a list of timed animations by adding up frame time. At the start, ChangeAnimation
 * is forced, so the element found plays even if it is the first; afterwards OnUpdate calls it only
 * when the current element's time is used up. Both paths share currentPlayIndex and elapsedTime,
 * and an index of -1 makes OnUpdate do nothing.
 */
namespace Designer;

/// <summary>Plays animations one after the other, each for a set time.</summary>
public class SimpleAnimTimeLine : Component
{
    [Bound]
    public sealed class Element
    {
        [Bound] public string animName = "";
        [Bound] public float time, fadeLength;
    }

    [Bound] Animator? _targetAnimation;
    [Bound] Element[] _keyPoints = [];
    [Bound] bool _isLoop = true;
    [Bound] float _startTime;
    float elapsedTime;

    public Animator? targetAnimation { get => _targetAnimation; set => _targetAnimation = value; }
    public Element[] keyPoints { get => _keyPoints; set => _keyPoints = value; }
    public bool isLoop { get => _isLoop; set => _isLoop = value; }
    public float startTime { get => _startTime; set => _startTime = value; }

    /// <summary>Index of the current animation; -1 after the last one.</summary>
    public int currentPlayIndex { get; set; }

    /// <summary>Switches to the animation that should be playing this many seconds after the current one began.</summary>
    public void ChangeAnimation(float playTime, bool isForce)
    {
        var index = currentPlayIndex;
        var count = keyPoints.Length;
        var passedInVain = 0;
        // With times 1 and 2 in a loop, 3.5 seconds from index 0 leave 2.5, then 0.5, back at
        // index 0. passedInVain counts successive elements without a positive time, so a loop made
        // only of those ends after one round.
        while (index < count && playTime >= keyPoints[index].time && passedInVain < count)
        {
            passedInVain = keyPoints[index].time > 0 ? 0 : passedInVain + 1;
            playTime -= keyPoints[index].time;
            index = isLoop ? (index + 1) % count : index + 1;
        }
        // Keeps the remainder, so that time beyond an element's end counts towards the next one.
        elapsedTime = playTime;
        if (!isForce && index == currentPlayIndex)
            return;
        if (index < count)
        {
            currentPlayIndex = index;
            Play(keyPoints[index]);
        }
        else
        {
            currentPlayIndex = -1;
            elapsedTime = 0;
        }
    }

    protected override void OnStart() => ChangeAnimation(startTime, isForce: true);

    protected override void OnUpdate()
    {
        if (currentPlayIndex < 0)
            return;
        elapsedTime += (float)Clock.Delta;
        if (elapsedTime >= keyPoints[currentPlayIndex].time)
            ChangeAnimation(elapsedTime, isForce: false);
    }

    void Play(Element element)
    {
        if (!targetAnimation.Exists())
            return;
        // A fade needs a running animation to blend from.
        if (element.fadeLength > 0 && targetAnimation.IsPlaying)
            targetAnimation.CrossFade(element.animName, element.fadeLength);
        else
            targetAnimation.Play(element.animName);
    }
}
