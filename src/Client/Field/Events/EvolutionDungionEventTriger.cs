/// <summary>Receives messages of map events, which are identified by name.</summary>
public interface IEventReceiver
{
    void Receive(string message);
}

/// <summary>An area of the map that sends a message when a certain object leaves it.</summary>
public sealed class EvolutionDungionEventTriger : Component
{
    [Bound] public SceneObject? eventSendObject;
    [Bound] public string eventSendMethod = "", colliderJudgObjName = "";

    public void SetInfo(SceneObject sendObj, string sendMethod, string judgName)
    {
        eventSendObject = sendObj;
        eventSendMethod = sendMethod;
        colliderJudgObjName = judgName;
    }

    protected override void OnCreate() => Object.GetOrAdd<ExitSensor>().Left += body =>
    {
        if (body.Name == colliderJudgObjName && eventSendObject.Exists())
            eventSendObject.Get<IEventReceiver>()?.Receive(eventSendMethod);
    };
}
