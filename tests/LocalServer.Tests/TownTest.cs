namespace LocalServer;

/// <summary>Base class for tests with a new character in the game's real town, with its starting gear and some gold.</summary>
public abstract class TownTest : ServerTest
{
    protected const int Blade = 2010011, Tea = 1010027, Dewdrop = 4010011, Wool = 4010021, Rune = 3048011;

    protected TownTest() : base(isGame: true)
    {
        Peer = Peer.SignedIn(running);
        Peer.Enter(Peer.Create("Rowan"), channel: 1);
        running.EmptyBag(Player);
        Player.Character.Money = 1000;
        Player.Save();
    }

    protected Peer Peer { get; private set; }
    protected Player Player => Server.World.Players.First(player => player.Character.Name == "Rowan");

    /// <summary>Kills the server, starts it again and logs in.</summary>
    protected void Crash()
    {
        running.Kill();
        Peer.Dispose();
        Peer = Peer.SignedIn(running, Peer.Account);
        Peer.Enter();
    }

    protected long Give(int no, int count)
    {
        Player.Bag.Add(Server.Tables.itemData.Find(no)!, count);
        return ItemOf(no);
    }

    /// <summary>Changes an item directly, as if its owner had improved it.</summary>
    protected void Become(long uid, Action<Item> change)
    {
        var item = Server.Items.Find(Player.Character, uid)!;
        change(item);
        Server.Items.Save(item);
    }

    protected long ItemOf(int no) => In(InventoryType.BAG).Find(item => item.No == no)!.Uid;

    protected int Count(int no, InventoryType place = InventoryType.BAG) => In(place).Where(item => item.No == no).Sum(item => item.Count);

    protected List<Item> In(InventoryType place) => Server.Items.In((int)place, Player.Character);

    /// <summary>
    /// Moves the character next to an NPC in town. If the character's level is too low to meet this NPC, the level is raised before.
    /// </summary>
    protected void Visit(NPCType kind) => Visit(keeper => keeper.npcType == kind);

    protected void Visit(Func<NPCElement, bool> isMeant)
    {
        var person = Server.Tables.npcData.FindAll(Player.Field.No).First(isMeant);
        Player.Character.Level = Math.Max(Player.Character.Level, person.showLevel);
        Player.Warp(person.position);
    }

    /// <summary>Moves the character away from the NPCs in town.</summary>
    protected void LeaveTown() => Player.Warp(Server.Tables.fieldPortalData.FindFieldIDList(Player.Field.No)[0].position);

    /// <summary>Fills all free slots of the bag with light items.</summary>
    protected void FillBag() => Player.Bag.Add(Server.Tables.itemData.Find(Rune)!, Bag.Capacity - In(InventoryType.BAG).Count);
}
