public class GameEventManagerTests : GameTest
{
    sealed class Node(Action action, bool isReady = true, bool dropsOnChange = false) : GameEventManager.GameEventNodeAbstrace
    {
        public void Ready() => isFire = true;
        public override void EventAction() => action();
        public Node Prepare()
        {
            isFire = isReady;
            resetOnChangeSecene = dropsOnChange;
            return this;
        }
    }

    readonly GameEventManager manager;
    readonly List<string> fired = [];

    public GameEventManagerTests() => manager = new SceneObject("events").Add<GameEventManager>();

    [Fact]
    public void AnEventFiresOnceWhenItIsReadyEvenIfItFails()
    {
        var late = new Node(() => fired.Add("late"), isReady: false).Prepare();
        manager.ReserveEvent(late);
        manager.ReserveEvent(new Node(() => throw new InvalidOperationException()).Prepare());
        manager.ReserveEvent(new Node(() => fired.Add("other")).Prepare());
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal(["other"], fired);
        late.Ready();
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal(["other", "late"], fired);
    }

    [Fact]
    public void AnEventReservedByAnotherTakesTheFirstFreePlace()
    {
        manager.ReserveEvent(new Node(() => fired.Add("first")).Prepare());
        manager.ReserveEvent(new Node(() => manager.ReserveEvent(new Node(() => fired.Add("third")).Prepare())).Prepare());
        GameLoop.Step();
        Assert.Equal(["first"], fired);
        GameLoop.Step();
        Assert.Equal(["first", "third"], fired);
    }

    [Fact]
    public void AFieldChangeDropsOnlyWhatBelongsToTheField()
    {
        manager.ReserveEvent(new Node(() => fired.Add("field"), dropsOnChange: true).Prepare());
        manager.ReserveEvent(new Node(() => fired.Add("game")).Prepare());
        manager.Reset();
        GameLoop.Step();
        Assert.Equal(["game"], fired);
    }
}
