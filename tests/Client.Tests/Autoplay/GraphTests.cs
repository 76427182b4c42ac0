/*
 * Drives the auto-guide controller of the player's character through small hand-built graphs and
 * checks which node calls it makes and in what order. Node writes its calls to _log, which the
 * nodes of a test share, so the log shows the order across nodes. Fork is a condition with a fixed
 * answer, and Shelf and Drawer act as menus that a hint can point at. A test links its nodes,
 * passes the first to StartNode, advances with Play or ForceUpdate, and then reads the log and
 * IsRunning. The JSON test only builds nodes and checks their links.
 */
using Morvik.AutoGuide;
using Morvik.AutoGuide.ActionNode;

/// <summary>
/// Auto-play graphs, which decide what a character does by itself, run their nodes in order, and end cleanly even if a node fails.
/// </summary>
public sealed class GraphTests : PlayerTest
{
    readonly List<string> _log = [];
    AutoGuideController Runner => own.autoGuideController;

    /// <summary>
    /// Finishes after the given number of updates. With 0 it is finished as soon as it has started,
    /// so it logs start, finish and end without an update.
    /// </summary>
    sealed class Node(string name, List<string> log, int updates = 0) : IActionNode
    {
        int _left;

        public Action? whenStarted, whenUpdated;
        public bool isFinish => _left <= 0;
        public IActionNode? nextNode { get; set; }

        public void OnStart()
        {
            // Set at each start and not at construction, so a node that is entered again waits for
            // its full number of updates again.
            _left = updates;
            log.Add($"start {name}");
            whenStarted?.Invoke();
        }

        public void OnUpdate()
        {
            // Counts down before the callback runs, so in the last update isFinish is already true
            // while whenUpdated stops or replaces the graph.
            _left--;
            log.Add($"update {name}");
            whenUpdated?.Invoke();
        }

        public void OnFinish() => log.Add($"finish {name}");
        /// <summary>
        /// Logged even for a node that is stopped before it finishes, which lets a test see that an
        /// interrupted node was ended properly.
        /// </summary>
        public void OnFinally() => log.Add($"end {name}");
    }

    sealed class Fork(bool answer) : ConditionBaseActionNode(_ => answer);

    Node New(string name, int updates = 0) => new(name, _log, updates);

    // A graph ends when a condition leads to no further node. A loop of nodes that never wait must not block the frame.
    [Fact]
    public void AutoPlayNodesRunInOrderWithoutBlockingFrame()
    {
        var first = New("a");
        var second = New("b", updates: 1);
        first.nextNode = new Fork(true) { TrueNode = second };
        // No FalseNode is set, so the answer false leads nowhere and the graph ends after b.
        second.nextNode = new Fork(false);
        Runner.StartNode(first);
        Play(0.3);
        Assert.Equal(["start a", "finish a", "end a", "start b", "update b", "finish b", "end b"], _log);
        Assert.False(Runner.IsRunning);

        _log.Clear();
        var loop = New("loop");
        loop.nextNode = loop;
        Runner.StartNode(loop);
        Runner.ForceUpdate();
        // The node needs no updates and leads to itself, so following it to the end would never
        // return. StartNode and one ForceUpdate together start it 11 times and then give control
        // back.
        Assert.Equal(11, _log.Count(line => line == "start loop"));
        Runner.StopNode(false);
        Assert.Equal("end loop", _log[^1]);
    }

    [Fact]
    public void AutoPlayGraphAcceptsNumbersInAllForms()
    {
        var (first, last) = ActionNodeConverter.GenerateNode(ActionNodeConverter.ImportFromJson("""
            {
                "nodeList":
                [
                    { "id": "1", "x": 0.5, "y": "-3", "nodeType": "MoveToNPC", "parameters": { "TargetNPCNo": 7.0, "RefindWhenStart": 1, "nextNode": "2" } },
                    { "id": 2, "x": 4, "y": 0, "nodeType": "Stop", "parameters": null }
                ],
                "firstNode": 1.0,
                "lastNode": "2"
            }
            """));
        // Numbers match whatever their notation: firstNode 1.0 finds id "1", nextNode and lastNode
        // "2" find id 2, 7.0 becomes 7, and 1 becomes true.
        var walk = Assert.IsType<MoveToNPCActionNode>(first);
        Assert.Equal((7, true, last), (walk.TargetNPCNo, walk.RefindWhenStart, walk.nextNode));
    }

    /// <summary>
    /// Shelf and Drawer are separate types because AddTarget ties a dialog target to a component
    /// type.
    /// </summary>
    sealed class Shelf : Component, IAutoGuideFocusable
    {
        public readonly List<object?> pointedAt = [];
        public void SetAutoGuideFocus(object? parameter) => pointedAt.Add(parameter);
    }

    sealed class Drawer : Component, IAutoGuideFocusable
    {
        public readonly List<object?> pointedAt = [];
        public void SetAutoGuideFocus(object? parameter) => pointedAt.Add(parameter);
    }

    [Fact]
    public void AutoPlayHintFollowsOpenedAndClosedMenus()
    {
        DialogFocusActionNode.AddTarget<Shelf>(DialogFocusActionNode.FindDialogTarget.DefaultMenuSelectUI);
        DialogFocusActionNode.AddTarget<Drawer>(DialogFocusActionNode.FindDialogTarget.ShopShortcutButtons);
        Runner.StartNode(new DialogFocusActionNode
        {
            TargetDialogList =
            [
                DialogFocusActionNode.DialogInfo.Parse("DefaultMenuSelectUI, 3"),
                DialogFocusActionNode.DialogInfo.Parse("ShopShortcutButtons,tea"),
            ],
        });
        Play(0.3);
        var shelf = new SceneObject("shelf").Add(new Shelf());
        Play(0.3);
        var drawer = new SceneObject("drawer").Add(new Drawer());
        Play(0.3);
        Assert.Equal(["tea"], drawer.pointedAt);
        drawer.Object.DestroyNow();
        Play(0.3);
        // The shelf gets its parameter when it opens, and again when the drawer, which had taken
        // over the hint, closes. The space after the comma in "DefaultMenuSelectUI, 3" is not part
        // of the parameter.
        Assert.Equal(["3", "3"], shelf.pointedAt);
        Assert.True(Runner.IsRunning);
        // Closing the last target ends the graph, whereas before the first one opened the node
        // kept waiting.
        shelf.Object.DestroyNow();
        Play(0.3);
        Assert.False(Runner.IsRunning);
    }

    // After another graph has been started, the next node of the old graph must not run any more.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AutoPlayNodeCanStopOrReplaceItsGraph(bool isReplaced)
    {
        var first = New("a", updates: 1);
        // Nine updates keep this graph running beyond the single ForceUpdate, so IsRunning tells
        // replacing from stopping.
        var other = New("other", updates: 9);
        first.nextNode = New("never");
        first.whenUpdated = () =>
        {
            if (isReplaced)
                Runner.StartNode(other);
            else
                Runner.StopNode(false);
        };
        Runner.StartNode(first);
        Runner.ForceUpdate();
        Assert.DoesNotContain("start never", _log);
        Assert.Contains("end a", _log);
        Assert.Equal(isReplaced, Runner.IsRunning);
    }

    [Fact]
    public void SideGraphsEndWithMainAutoPlayGraph()
    {
        // The main graph outlasts the short side graph and ends in the third update. The long one
        // still has most of its 99 updates left then, so its end can only come from being stopped.
        Runner.StartNode(New("main", updates: 2));
        Runner.StartSubNode(New("short", updates: 1));
        Runner.StartSubNode(New("long", updates: 99));
        Runner.ForceUpdate();
        Runner.ForceUpdate();
        Assert.Contains("finish short", _log);
        Assert.True(Runner.IsRunning);
        Runner.ForceUpdate();
        Assert.False(Runner.IsRunning);
        Assert.Contains("end long", _log);
    }
}
