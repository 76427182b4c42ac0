using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Two cases for beads, which are normally put into the slots of gear. The cases are only used if the tables do not allow that. Taking a
/// bead out costs items.
/// </summary>
public sealed class SoulOrbCase : Feature
{
    public static readonly StatusCase Usual =
        new(InventoryType.SOULORB_CASE, "SoulOrb", ItemElement.NewItemSubKind.SOUL_CASE_FRAME_EXPAND, kind => kind.isSulOrbCase);
    public static readonly StatusCase Extra =
        new(InventoryType.EXTRA_SOULORB_CASE, "ExtraSoulOrb", ItemElement.NewItemSubKind.Non, kind => kind.isSulOrbCase);

    public SoulOrbCase(Server server) : base(server)
    {
        OnPlayer<SoulOrbCaseMarkingRequestPacket>((player, request) =>
            AnswerAndUpdate<SoulOrbCaseMarkingResponsePacket>(player, PutIn(Usual, player, request)));
        OnPlayer<ExtraSoulOrbCaseMarkingRequestPacket>((player, request) =>
            AnswerAndUpdate<ExtraSoulOrbCaseMarkingResponsePacket>(player, PutIn(Extra, player, request)));
        OnPlayer<SoulOrbCaseUnMarkingRequestPacket>((player, request) =>
            AnswerAndUpdate<SoulOrbCaseUnMarkingResponsePacket>(player, TakeOut(Usual, player, request.item_uid)));
        OnPlayer<ExtraSoulOrbCaseUnMarkingRequestPacket>((player, request) =>
            AnswerAndUpdate<ExtraSoulOrbCaseUnMarkingResponsePacket>(player, TakeOut(Extra, player, request.item_uid)));
        server.Get<Bonuses>().Add((character, sum) =>
        {
            if (Corrections.Of(character, server) is not { soulgemDisabled: true })
                AddTo(sum, character);
        });
    }

    bool IsUsed => Server.Tables.constData.enableSoulOrbCase;

    IEnumerable<Item> In(Character character) => Usual.In(character, Server).Concat(Extra.In(character, Server));

    /// <summary>Adds the bonuses of the beads in both cases to those of the beads in runes, for the dialog with the total.</summary>
    public void AddTo(CrystalCaseGetAddStatusResponse total, Character character)
    {
        var sum = new BuffAffectInfo();
        AddTo(sum, character);
        total.soulgem_add_str += sum.addStr;
        total.soulgem_add_int += sum.addInt;
        total.soulgem_add_vit += sum.addVit;
        total.soulgem_add_men += sum.addMen;
        total.soulgem_add_dex += sum.addDex;
        total.soulgem_add_move_speed_rate += sum.addMoveSpeedRate;
    }

    void AddTo(BuffAffectInfo sum, Character character)
    {
        if (IsUsed)
            ItemWorth.AddSlots([new() { Slots = [.. In(character).Select(orb => new SlotContent(orb.No, orb.Uid, orb.OrbLevel, orb.OrbExp))] }], sum, Server);
    }

    ServerApiResult PutIn(StatusCase to, Player player, CaseMarkingRequest request)
    {
        var character = player.Character;
        var orb = player.Bag.Find(request.item_uid);
        return !IsUsed || orb is null ? GAMEAPIRESULT_INVAILD_PARAMETER
            : In(character).Count(other => other.No == orb.No) >= Server.Tables.constData.soulOrbCaseSameItemLimit ? GAMEAPIRESULT_ITEMMAS_PERMISSION
            // Refuses to put a bead into an occupied slot, because taking out the former bead has a price.
            : to.In(character, Server).Exists(other => other.Marks[to.View] == request.targetIndex) ? GAMEAPIRESULT_ITEM_SLOT_FULL
            : to.Mark(player, request.item_uid, request.targetIndex);
    }

    ServerApiResult TakeOut(StatusCase from, Player player, long uid)
    {
        var price = Server.Tables.constData.soulOrbCaseUnmarkCostItemNo;
        var count = Server.Tables.constData.soulOrbCaseUnmarkCostCount;
        var result = GAMEAPIRESULT_OK;
        var piles = player.Bag.Free(price);
        if (piles.Sum(pile => pile.Count) < count)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        Server.Database.Transact(() =>
        {
            result = from.Unmark(player, uid);
            if (result == GAMEAPIRESULT_OK)
                player.Bag.Trade(Bag.Choose(piles, count), []);
        });
        return result;
    }
}
