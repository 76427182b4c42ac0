using static EventComponent;

public sealed class ScriptedEventTests : FieldTest
{
    static void Play(double seconds)
    {
        for (var end = Clock.Now + seconds; Clock.Now < end - 0.001;)
            GameLoop.Step(0.02);
    }

    static EventComponent Actor(params ActionObjectData[] actions) => new SceneObject("actor").Add(new EventComponent { actionData = [.. actions] });

    [Fact]
    public void ScriptedEventActionsRunAtTheirTimes()
    {
        var shown = Actor(new() { actionType = ActionType.Show, actionStartTime = 1 }, new() { actionType = ActionType.Hide });
        var gone = Actor(new ActionObjectData { actionType = ActionType.Destroy, actionStartTime = 0.5f });
        var manager = new SceneObject("event").Add(new EventComponentManager
        {
            eventComponents = [shown, gone], endEventType = EventComponentManager.EventType.Time, endEventStartTime = 3,
        });
        Play(1);
        Assert.Equal((false, true), (shown.Object.Active, gone.Exists()));
        manager.EventStart();
        Play(0.8);
        Assert.Equal((false, false), (shown.Object.Active, gone.Exists()));
        Play(1);
        Assert.True(shown.Object.Active);
        Play(1.5);
        Assert.Equal((false, EventComponentManager.EventState.End), (shown.Object.Active, manager.eventState));
    }

    [Fact]
    public void LeavingTriggerAreaStartsScriptedEvent()
    {
        var space = new SceneObject("space");
        space.Add(new BoxCollider { IsTrigger = true, Size = new(4, 4, 4) });
        var other = new SceneObject("other").Add<CapsuleController>();
        var expected = new SceneObject("expected").Add<CapsuleController>();
        var manager = new SceneObject("event").Add(new EventComponentManager
        {
            startEventType = EventComponentManager.EventType.Triger, startTrigerKeyObj = space, startJudgObjName = "expected",
        });
        Play(0.2);
        other.Transform.Position = new(20, 0, 0);
        Play(0.2);
        Assert.Equal(EventComponentManager.EventState.StartWait, manager.eventState);
        expected.Transform.Position = new(20, 0, 0);
        Play(0.2);
        Assert.Equal(EventComponentManager.EventState.EndWait, manager.eventState);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ScriptedEventCameraRestoresNormalView(bool isLeft)
    {
        var interfaceCamera = Ui.uiCamera;
        var order = interfaceCamera.Order;
        var eye = new SceneObject("eye").Add(new EventCameraComponent
        {
            eventPlayTime = 2, zoomType = EventCameraComponent.ZoomType.ZoomIn, zoomInMax = 10, zoomTime = 1,
        });
        var camera = eye.Get<Camera>()!;
        eye.eventStart = true;
        Play(1.2);
        Assert.True(camera.Enabled && interfaceCamera.Order > camera.Order && camera.FieldOfView == 32);
        if (isLeft)
            eye.Object.Destroy();
        Play(1);
        Assert.False(camera.Exists() && camera.Enabled);
        Assert.Equal(order, interfaceCamera.Order);
    }
}
