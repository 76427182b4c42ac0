/// <summary>
/// Base class for tests with the player's character at the origin of an empty map, and with a server whose answers the test defines.
/// </summary>
public abstract class FieldTest : WindowTest
{
    /// <summary>
    /// Seats from 101 upwards belong to monsters, as this value also becomes startMobSeatNo.
    /// </summary>
    protected const int OwnSeat = 1, FirstMonster = 101;

    protected FieldTest()
    {
        GameSystemScene.Define();
        Scenes.Load(GameSystemScene.Name, onTop: true);
        GameLoop.Step();
        new MapGround { Name = "meadow", Heights = new(new(-200, -200), 400, 2, [0, 0, 0, 0]) }.AddColliders(new SceneObject("map"));
        SceneManager.inst.currentField = new() { field_rule = FieldVsRule.PvM };
        // Creating the server also creates the connection manager, so net can be used only from
        // here on.
        server = new();
        net.isLogined = true;
        net.startMobSeatNo = FirstMonster;
        net.m_seatNo = OwnSeat;
        own.seatId = OwnSeat;
        own.playerNo = 1;
        own.Transform.Position = Vector3.Zero;
    }

    protected readonly FakeServer server;
    protected static NetManager net => NetManager.inst;
    protected static PlayerController own => PlayerController.inst;

    /// <summary>
    /// Sorted by number, so that expected texts do not depend on the order in which characters were
    /// added.
    /// </summary>
    protected static string Seats(List<FieldPlayerController> characters) =>
        string.Join(' ', characters.Select(character => (int)character.seatId).Order());

    /// <summary>
    /// Queues the packets first and then runs one frame, so they are handled together and in the
    /// given order.
    /// </summary>
    protected void Push(params ResponsePacket[] packets)
    {
        foreach (var packet in packets)
            server.Push(packet);
        GameLoop.Step();
    }

    public override void Dispose()
    {
        // These tables are shared by the whole process and would otherwise carry limits and
        // monsters into later tests.
        GlobalResources.instance.constData.Clear();
        GlobalResources.instance.monsterData.Clear();
        AssetBundleManager.instance = null;
        base.Dispose();
    }
}
