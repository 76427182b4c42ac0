/// <summary>
/// Checks when GameEventManager runs reserved events: once they are ready, one time each, and not
/// in the frame in which another event adds them. Each test reserves Node objects, steps the game
/// loop and compares the names collected in _fired, whose order shows the order of firing.
/// </summary>
public class GameEventManagerTests : GameTest
{
    sealed class Node(Action action, bool isReady = true, bool dropsOnChange = false) : GameEventManager.GameEventNodeAbstrace
    {
        public void Ready() => isFire = true;
        public override void EventAction() => action();
        /// <summary>
        /// Applies the constructor's choices to the fields the manager reads. It returns the node
        /// so that it can be reserved in the same expression; without this call the choices have no
        /// effect.
        /// </summary>
        public Node Prepare()
        {
            isFire = isReady;
            resetOnChangeSecene = dropsOnChange;
            return this;
        }
    }

    readonly GameEventManager _manager;
    readonly List<string> _fired = [];

    public GameEventManagerTests() => _manager = new SceneObject("events").Add<GameEventManager>();

    [Fact]
    public void ReadyGameEventFiresOnceDespiteErrors()
    {
        var late = new Node(() => _fired.Add("late"), isReady: false).Prepare();
        _manager.ReserveEvent(late);
        // Placed before "other" so that its exception would stop that event if the manager did not
        // contain it.
        _manager.ReserveEvent(new Node(() => throw new InvalidOperationException()).Prepare());
        _manager.ReserveEvent(new Node(() => _fired.Add("other")).Prepare());
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal(["other"], _fired);
        late.Ready();
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal(["other", "late"], _fired);
    }

    [Fact]
    public void GameEventAddedByAnotherEventFiresInNextFrame()
    {
        _manager.ReserveEvent(new Node(() => _fired.Add("first")).Prepare());
        // The outer event reserves "third" while the manager is working through its events, so
        // "third" is missing after the first frame.
        _manager.ReserveEvent(new Node(() => _manager.ReserveEvent(new Node(() => _fired.Add("third")).Prepare())).Prepare());
        GameLoop.Step();
        Assert.Equal(["first"], _fired);
        GameLoop.Step();
        Assert.Equal(["first", "third"], _fired);
    }

    [Fact]
    public void MapChangeDropsOnlyEventsOfPreviousMap()
    {
        _manager.ReserveEvent(new Node(() => _fired.Add("field"), dropsOnChange: true).Prepare());
        _manager.ReserveEvent(new Node(() => _fired.Add("game")).Prepare());
        // Runs before the first frame, so both events are still waiting and just the one with
        // resetOnChangeSecene is dropped.
        _manager.Reset();
        GameLoop.Step();
        Assert.Equal(["game"], _fired);
    }
}
