/// <summary>An object that performs actions during an event on a map: once when the event begins and once when it ends.</summary>
public sealed class EventComponent : Component
{
    public enum EventMode { Start, End, Not }
    public enum ActionType { Animation, Destroy, Show, Hide, Not }

    public sealed record ActionObjectData
    {
        [Bound] public ActionType actionType = ActionType.Not;

        /// <summary>Seconds between the beginning of the event's phase and the object's action.</summary>
        [Bound] public float actionStartTime;
        [Bound] public string animationName = "", queuedAnimationName = "";
    }

    /// <summary>Actions of the object: the first when the event begins, the second when it ends.</summary>
    [Bound] public List<ActionObjectData> actionData = [];

    double eventStartTime;

    public EventMode eventMode { get; private set; } = EventMode.Not;
    public bool isActioning => eventMode != EventMode.Not;

    /// <summary>Starts a phase of the event, unless the object is still performing an action.</summary>
    public void EventStart(EventMode mode)
    {
        if (!isActioning && (int)mode < actionData.Count)
        {
            eventMode = mode;
            eventStartTime = Clock.Now;
        }
    }

    public void EventStart(EventMode mode, EventComponentManager manager)
    {
        if ((int)mode < actionData.Count && actionData[(int)mode] is { actionType: ActionType.Show } action)
            manager.ObjectShowExec(Object, action.actionStartTime);
        else
            EventStart(mode);
    }

    // Objects that appear only during the event are hidden at first.
    protected override void OnCreate()
    {
        if (actionData is [{ actionType: ActionType.Show }, ..])
            Object.Active = false;
    }

    protected override void OnFixedStep()
    {
        if (!isActioning || actionData[(int)eventMode] is var action && Clock.Now < eventStartTime + action.actionStartTime)
            return;
        eventMode = EventMode.Not;
        switch (action.actionType)
        {
            case ActionType.Animation:
                Play(action);
                break;
            case ActionType.Destroy:
                Object.Destroy();
                break;
            case ActionType.Show or ActionType.Hide:
                Object.Active = action.actionType == ActionType.Show;
                break;
        }
    }

    void Play(ActionObjectData action)
    {
        if (Object.GetBelow<Animator>() is not { } animator)
            return;
        if (action.animationName.Length > 0)
            animator.CrossFade(action.animationName);
        if (action.queuedAnimationName.Length > 0)
            animator.Queue(action.queuedAnimationName);
    }
}
