/// <summary>Base class for tests with NPCs on the map and a player who can talk to them.</summary>
public abstract class NpcTest : PlayerTest
{
    protected NpcTest()
    {
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        server.Answer<AchieveEventRequest>(_ => new AchieveEventResponsePacket());
    }

    protected static NPCManager Npcs => SceneManager.npcManager;
    protected static PagedMessageWindow? Talk => Scenes.FindComponent<PagedMessageWindow>();
    protected static bool IsPlaying => UIManager.MainUIVisible && !SceneManager.invalidGamePlay;

    protected static NPCController Add(NPCElement row)
    {
        NPCController? added = null;
        Npcs.AddNewNPCStart(npc => added = npc, row);
        Assert.NotNull(added);
        return added;
    }
}
