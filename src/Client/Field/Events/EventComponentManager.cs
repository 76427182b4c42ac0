/*
 * Runs a map event as a cycle of two phases. Timers, trigger areas and messages only set the flags
 * eventStart and eventEnd; OnUpdate consumes them, passes the phase to the components and the
 * camera, and moves eventState on. Prepare connects the trigger areas and sets the first timer,
 * while OnUpdate sets the later ones.
 */
using System.Collections;

/// <summary>A small event on a map. Some objects perform actions when it begins, and again when it ends.</summary>
public sealed class EventComponentManager : Component, IEventReceiver
{
    public enum EventPlayMode { Once, Loop, Not }
    public enum EventType { Time, Triger, Notice, Not }
    public enum EventState { StartWait, Start, EndWait, End, Not }

    [Bound] public EventPlayMode eventPlayMode;
    [Bound] public EventType startEventType = EventType.Notice, endEventType = EventType.Notice;

    /// <summary>Seconds before the event begins, and seconds before it ends, for events that are controlled by time.</summary>
    [Bound] public float startEventStartTime, endEventStartTime;

    /// <summary>Areas that start and end the event when certain objects leave them, and the names of these objects.</summary>
    [Bound] public SceneObject? startTrigerKeyObj, endTrigerKeyObj;
    [Bound] public string startJudgObjName = "", endJudgObjName = "";

    [Bound] public List<EventComponent> eventComponents = [];
    [Bound] public EventCameraComponent? eventCamera;

    /// <summary>
    /// Due time of the next timed phase, whether start or end; eventState tells which. Infinity
    /// means that no timer is running.
    /// </summary>
    double eventStartTime = double.PositiveInfinity;
    bool eventStart, eventEnd;

    /// <summary>
    /// Begins as StartWait, the enum's first value, which the first timed start relies on.
    /// </summary>
    public EventState eventState { get; private set; }

    public void EventStart() => eventStart = true;
    public void EventEnd() => eventEnd = true;

    void IEventReceiver.Receive(string message)
    {
        if (message == nameof(EventStart))
            EventStart();
        else if (message == nameof(EventEnd))
            EventEnd();
    }

    /// <summary>Shows an object after some seconds. A hidden object is not updated, so it cannot wait by itself.</summary>
    public void ObjectShowExec(SceneObject obj, float waitTime) => StartTask(Show(obj, waitTime));

    protected override void OnStart() => StartTask(Prepare());

    protected override void OnFixedStep()
    {
        if (Clock.Now < eventStartTime)
            return;
        eventStart |= eventState == EventState.StartWait && startEventType == EventType.Time;
        eventEnd |= eventState == EventState.EndWait && endEventType == EventType.Time;
    }

    protected override void OnUpdate()
    {
        // Handles one phase per update. If both flags are set, the start runs now and the end
        // follows in the next update.
        if (eventStart)
        {
            eventStart = false;
            Act(EventComponent.EventMode.Start);
            if (eventCamera.Exists())
                eventCamera.eventStart = true;
            eventState = EventState.EndWait;
            // The end is timed from the actual start: with endEventStartTime 20, an event that
            // starts at 100 ends at 120.
            eventStartTime = endEventType == EventType.Time ? Clock.Now + endEventStartTime : double.PositiveInfinity;
        }
        else if (eventEnd)
        {
            eventEnd = false;
            Act(EventComponent.EventMode.End);
            // Cameras of type Time are left alone, because they end by themselves after their
            // eventPlayTime.
            if (eventCamera is { playType: EventCameraComponent.PlayType.Notice } camera && camera.Exists())
                camera.End();
            eventState = eventPlayMode == EventPlayMode.Loop ? EventState.StartWait : EventState.End;
            eventStartTime = eventState == EventState.StartWait && startEventType == EventType.Time ? Clock.Now + startEventStartTime : double.PositiveInfinity;
        }
    }

    IEnumerator Prepare()
    {
        if (startEventType == EventType.Triger)
            Watch(startTrigerKeyObj, nameof(EventStart), startJudgObjName);
        if (endEventType == EventType.Triger)
            Watch(endTrigerKeyObj, nameof(EventEnd), endJudgObjName);
        if (startEventType != EventType.Time)
            yield break;
        // The delay counts from the login, not from the creation of the object. Without a
        // NetManager there is nothing to wait for.
        yield return new Until(() => NetManager.inst is null or { isLogin: true });
        eventStartTime = Clock.Now + startEventStartTime;
    }

    /// <summary>
    /// An area holds a single message, and SetInfo overwrites it, so start and end need different
    /// areas.
    /// </summary>
    void Watch(SceneObject? space, string message, string who) => space?.GetOrAdd<EvolutionDungionEventTriger>().SetInfo(Object, message, who);

    void Act(EventComponent.EventMode phase)
    {
        foreach (var component in eventComponents)
        {
            // A Destroy action in an earlier phase may have removed the object.
            if (component.Exists())
                component.EventStart(phase, this);
        }
    }

    static IEnumerator Show(SceneObject thing, float seconds)
    {
        yield return new RealSeconds(seconds);
        if (thing.Exists())
            thing.Active = true;
    }
}
