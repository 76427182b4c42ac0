using static InventoryUseResponsePacket;
using static ItemElement;

namespace LocalServer;

/// <summary>Food, medicine and other items that players use directly.</summary>
public sealed class ItemUse : Feature
{
    const int HpOfTheRevived = 50;

    readonly Dictionary<(int character, int item), double> _ready = [];

    public ItemUse(Server server) : base(server) => OnPlayer<InventoryUseRequestPacket>((player, request) =>
    {
        var reply = new InventoryUseResponsePacket { itemUniqueNo = request.outUniqueNo };
        var result = Use(player, request, reply);
        reply.inResult = result;
        player.Session.Send(reply);
        if (result == Result.OK)
            player.ShowStatus();
    });

    Result Use(Player player, InventoryUseRequestPacket request, InventoryUseResponsePacket reply)
    {
        if (player.Bag.Find(request.outUniqueNo) is not { } item || Server.Tables.itemData.Find(item.No) is not { itemKind: NewItemKind.USE } kind)
            return Result.NG_NON;
        // Locked items are never used up, with one exception: a feather that a dead player has chosen for reviving, because dead players
        // cannot unlock it.
        if (item.IsLocked && !(request.force_use && kind.itemsubKind == NewItemSubKind.REVIVAL))
            return Result.NG;
        if (kind.affectStartTime > Server.EventTime.Now || kind.affectEndTime <= Server.EventTime.Now)
            return Result.NG;
        if (kind.itemsubKind is NewItemSubKind.RANDOM_BOX or NewItemSubKind.SETS_BOX)
            return Open(player, item, kind, reply);
        if (kind.isPet)
            return Server.Get<PetGifts>().Unpack(player, item, kind) ? Result.OK : Result.NG_MAX_PETBOX;
        if (kind.itemsubKind == NewItemSubKind.SKILL_RESET)
            return Server.Get<Learning>().Forget(player, request.optionVal1, item) switch
            {
                ServerApiResult.GAMEAPIRESULT_OK => Result.OK,
                ServerApiResult.GAMEAPIRESULT_INVAILD_STATE => Result.NG_MAX_EXPAND,
                _ => Result.NG,
            };
        if (Array.Find(CaseSize.All, size => size.Expansion == kind.itemsubKind) is { } caseSize)
            return UseUp(player, item, () => caseSize.Grow(player.Character, kind.generalValue1, Server)) ? Result.OK : Result.NG_MAX_EXPAND;
        if (Array.Find(BagSize.All, size => size.Expansion == kind.itemsubKind) is { } bagSize)
            return UseUp(player, item, () => bagSize.Grow(player.Character, kind.generalValue1, Server)) ? Result.OK : Result.NG_MAX_EXPAND;
        if (kind.itemsubKind == NewItemSubKind.FORCE_LEVEL_UP)
            return UseUp(player, item, () => player.Character.Level < kind.generalValue1 && Growth.Lift(player)) ? Result.OK : Result.NG_BEYOND_LIMIT_LEVEL;
        if (kind.itemsubKind == NewItemSubKind.ADD_MONEY)
            return UseUp(player, item, () => FillPurse(player.Character, kind.generalValue1)) ? Result.OK : Result.NG;
        if (kind.itemsubKind is NewItemSubKind.GEM_COUPON or NewItemSubKind.GACHA_TICKET_COUPON)
            return UseUp(player, item, () => Server.Get<Purse>().Cash(player.Character, kind)) ? Result.OK : Result.NG;
        if (kind.isUserRaidStart)
            return UseFor(player, item, () => Server.Get<Raids>().Call(player, kind));
        if (kind.itemsubKind == NewItemSubKind.ACCOUNT_BUFF)
            return UseUp(player, item, () => Server.Get<Lending>().Begin(player.Character, kind)) ? Result.OK : Result.NG;
        if (kind.isEmotion)
            return UseUp(player, item, () => Server.Get<Gestures>().Learn(player.Character, kind)) ? Result.OK : Result.NG_MAX_EXPAND;
        if (kind.itemsubKind == NewItemSubKind.BILLING_BUFF)
            return UseFor(player, item, () => Server.Get<Blessings>().Give(player.Character, kind));
        if (kind.itemsubKind == NewItemSubKind.TOTAL_POINT_RANKING_EVENT_STAMINA_RECOVER)
            return Server.Get<ScoreEvents>().Refill(player, item.No);
        if (LentSkills.TaughtBy(kind).Any())
            return UseFor(player, item, () => Server.Get<SkillBooks>().Read(player.Character, kind));
        if (kind.isVoice)
            return UseUp(player, item, () => Server.Get<Voices>().Learn(player.Session.Account!, kind)) ? Result.OK : Result.NG_MAX_EXPAND;
        var key = (player.Character.No, item.No);
        if (Server.Time < _ready.GetValueOrDefault(key))
            return Result.NG;
        var isUsed = Server.Database.TryTransact(() =>
        {
            if (!TakesEffect(player, kind))
                return false;
            player.Bag.Take(item, 1);
            return true;
        });
        if (!isUsed)
            return kind.isStatusReset ? Result.NG_MAX_EXPAND : Result.NG;
        _ready[key] = Server.Time + (player.Field.Rules?.WaitAfter(kind) ?? kind.cooltime);
        Deeds.Note(player, AchieveType.ItemUse, item.No);
        return Result.OK;
    }

    static Result Open(Player player, Item box, ItemElement kind, InventoryUseResponsePacket reply)
    {
        var contents = Boxes.Contents(player.Session.Server, box.No);
        if (contents.Count == 0)
            return Result.NG;
        // A random box is only opened if there is room for each of its possible contents. Otherwise players could try again until they get
        // the item that fits.
        if (kind.itemsubKind == NewItemSubKind.RANDOM_BOX && contents.FindAll(item => !player.Bag.HasRoom(item.kind, item.count)) is { Count: > 0 } large)
        {
            reply.itemNoS = [.. large.Select(item => item.kind.itemNo)];
            return Result.NG_RANDOMBOX_MYBE_CANNOT_STACK;
        }
        if (Boxes.Open(player, box) is not { } gained)
            return Result.NG_INVENTRY_OVER;
        foreach (var (item, count) in gained)
        {
            for (var n = 0; n < count; n++)
                player.Session.Send(new MobdropResponsePacket { item_no = item.itemNo, gainInventoryType = InventoryType.BAG });
        }
        return Result.OK;
    }

    /// <summary>Uses up an item if its effect succeeds; otherwise returns the reason for the failure.</summary>
    Result UseFor(Player player, Item item, Func<Result> effect)
    {
        var result = Result.NG;
        UseUp(player, item, () => (result = effect()) == Result.OK);
        return result;
    }

    /// <summary>Removes one item from a stack if its effect succeeds.</summary>
    bool UseUp(Player player, Item item, Func<bool> effect)
    {
        var isDone = Server.Database.TryTransact(() =>
        {
            player.Bag.Take(item, 1);
            return effect();
        });
        // If the effect fails, the item is put back. The client may have been told in between that the bag has room, so it is informed
        // again.
        player.Bag.ShowRoom();
        return isDone;
    }

    bool FillPurse(Character owner, long money)
    {
        if (!owner.CanHold(money, Server))
            return false;
        owner.Money += money;
        Server.Characters.Save(owner);
        return true;
    }

    static bool TakesEffect(Player player, ItemElement kind)
    {
        switch (kind.itemsubKind)
        {
            case NewItemSubKind.RECOVERY when !player.IsAlive || player.Afflictions.IsHelpless:
                return false;
            case NewItemSubKind.RECOVERY when kind.script.Length > 0:
                return player.Field.Rules is { heal_item_use: true } && Applies(player, kind);
            case NewItemSubKind.RECOVERY when player.Field.Rules is { heal_item_use: true }
                && (kind.adjustHP > 0 && player.Hp < player.MaxHp || kind.adjustSP > 0 && player.Sp < player.Status.inMaxSP):
                player.Heal((long)(Math.Max(kind.adjustHP, 0) * player.Afflictions.Healing));
                player.SetSp(player.Sp + Math.Max(kind.adjustSP, 0));
                return true;
            case NewItemSubKind.REVIVAL when !player.IsAlive && player.Field.Rules is { is_revive: true }:
                player.Revive(HpOfTheRevived);
                return true;
            case NewItemSubKind.STATUS_RESET:
                return Growth.TakeBack(player);
            case NewItemSubKind.RECOVERY or NewItemSubKind.REVIVAL:
                return false;
            default:
                Log.Warning("server", $"{kind.jpName} ({kind.itemNo}) does nothing yet.");
                return false;
        }
    }

    // Medicine is not used up if the player has no status effect that it cures.
    static bool Applies(Player player, ItemElement kind)
    {
        var now = player.Session.Server.Time;
        var helps = false;
        foreach (var command in ScriptCommand.Read(kind.script))
        {
            if (command.Word == Afflictions.Remedy)
                helps |= player.Afflictions.Cure(command, now);
            else if (command.Word == "call")
                helps |= player.Call((int)command.Number(0), command.Number(1));
            else if (command.Word == "transform")
            {
                player.TakeShape((int)command.Number(0), now + command.Number(1));
                helps = true;
            }
            else if (!Afflictions.Knows(command.Word))
                Log.Warning("server", $"{kind.jpName} ({kind.itemNo}): the script contains the unknown command {command.Word}.");
            else
            {
                player.Afflictions.Take(command, player, 0, now);
                helps = true;
            }
        }
        return helps;
    }
}
