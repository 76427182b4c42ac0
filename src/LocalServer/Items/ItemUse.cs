using static InventoryUseResponsePacket;
using static ItemElement;

namespace LocalServer;

/// <summary>
/// Uses items from the bag. Each feature registers the effects of its own items. An item is used up if its effect succeeds.
/// </summary>
public sealed class ItemUse : Feature
{
    readonly Dictionary<NewItemSubKind, Func<Player, UsedItem, Result>> _bySubKind = [];
    readonly Dictionary<string, Func<Player, UsedItem, Result>> _byCommand = [];
    readonly Dictionary<(int character, int item), double> _ready = [];

    public ItemUse(Server server) : base(server) => OnPlayer<InventoryUseRequestPacket>((player, request) =>
    {
        var reply = new InventoryUseResponsePacket { itemUniqueNo = request.outUniqueNo };
        reply.inResult = Use(player, request, reply);
        player.Session.Send(reply);
        if (reply.inResult == Result.OK)
            player.ShowStatus();
    });

    /// <summary>
    /// Registers the effect of all items of a sub-kind. If it does not return OK, its changes are undone and the item stays in the bag.
    /// </summary>
    public void Add(NewItemSubKind subKind, Func<Player, UsedItem, Result> effect) => _bySubKind.Add(subKind, effect);

    /// <summary>Registers the effect of all items with this command in their script, whatever their sub-kind is.</summary>
    public void Add(string command, Func<Player, UsedItem, Result> effect) => _byCommand.Add(command, effect);

    /// <summary>
    /// Uses an item from the bag or from the other given inventories, and returns the result. Adds details about a refusal to the response.
    /// </summary>
    public Result Use(Player player, InventoryUseRequestPacket request, InventoryUseResponsePacket reply, params InventoryType[] others)
    {
        if (player.Bag.Find(request.outUniqueNo, others) is not { } item || Server.Tables.itemData.Find(item.No) is not { itemKind: NewItemKind.USE } kind)
            return Result.NG_NON;
        // Locked items are never used up, with one exception: a feather that a dead player has chosen for reviving, because dead players
        // cannot unlock it.
        if (item.IsLocked && !(request.force_use && kind.itemsubKind == NewItemSubKind.REVIVAL))
            return Result.NG;
        if (kind.affectStartTime > Server.EventTime.Now || kind.affectEndTime <= Server.EventTime.Now)
            return Result.NG;
        var key = (player.Character.No, item.No);
        if (Server.Time < _ready.GetValueOrDefault(key))
            return Result.NG;
        if (EffectOf(kind) is not { } effect)
        {
            Log.Warning("server", $"No feature has registered what {kind.jpName} ({kind.itemNo}) does.");
            return Result.NG;
        }
        var used = new UsedItem(kind, request.optionVal1);
        var result = Result.NG;
        Server.Database.TryTransact(() =>
        {
            // The item is taken first, because the contents of a box may need its place.
            item.Count--;
            Server.Items.Save(item);
            result = effect(player, used);
            return result == Result.OK;
        });
        player.Bag.ShowRoom();
        reply.itemNoS = used.WithoutRoom;
        if (result != Result.OK)
            return result;
        _ready[key] = Server.Time + (player.Field.Rules?.WaitAfter(kind) ?? kind.cooltime);
        Deeds.Note(player, AchieveType.ItemUse, item.No);
        return Result.OK;
    }

    Func<Player, UsedItem, Result>? EffectOf(ItemElement kind) =>
        ScriptCommand.Read(kind.script).Select(command => _byCommand.GetValueOrDefault(command.Word)).FirstOrDefault(effect => effect is not null)
            ?? _bySubKind.GetValueOrDefault(kind.itemsubKind);
}

/// <summary>An item that a player uses.</summary>
/// <param name="Kind">Row of the item in the tables.</param>
/// <param name="Option">Choice of the player, for example the job whose skills are reset; 0 for none.</param>
public sealed record UsedItem(ItemElement Kind, int Option)
{
    /// <summary>IDs of the contents that do not fit into the bag. Clients receive them, but do not show their names.</summary>
    public int[] WithoutRoom { get; set; } = [];
}
