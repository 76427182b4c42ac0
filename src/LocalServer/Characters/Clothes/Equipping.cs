using GELM.IntegrateEquip;
using static EquipListResponsePacket;
using static EquipSetEquipFailInfo;
using static PacketResult;

namespace LocalServer;

/// <summary>Puts equipment on and takes it off.</summary>
public sealed class Equipping : Feature
{
    public Equipping(Server server) : base(server)
    {
        OnPlayer<EquipPutOnRequestPacket>((player, request) =>
        {
            var item = !IsNow(request.setNo) ? null
                : request.is_rental_avatar ? server.Get<Lending>().Borrow(player.Character, request.rental_item_no) : player.Bag.Find(request.outUniqueNo);
            var kind = item is null ? null : server.Tables.itemData.Find(item.No);
            var isOn = kind is not null && (kind.isAvatar || MayChange(player)) && PutOn(player.Character, kind, request.outEquipPoint, item!.Uid);
            player.Session.Send(new EquipPutOnResponsePacket { inResult = isOn ? PACKET_RES_OK : PACKET_RES_NG, inUniqueNo = item?.Uid ?? request.outUniqueNo });
            Show(player, request.outSkipChangeNotify);
            if (isOn)
                NoteChange(player, kind!);
        });
        OnPlayer<EquipTakeOffRequestPacket>((player, request) =>
        {
            var isOff = IsNow(request.setNo)
                && (MayChange(player) && TakeOff(player.Character, request.outTakeoffParts) || Costumes.TakeOff(player.Character, request.outTakeoffParts));
            player.Session.Send(new EquipTakeOffResponsePacket { inResult = isOff ? PACKET_RES_OK : PACKET_RES_NG, inUniqueNo = request.outTakeoffParts });
            Show(player);
        });
        OnPlayer<InspectionNotifyRequestPacket>((player, _) => player.TellPower());
        server.Get<Bonuses>().Add((character, sum) => Wardrobe.AddTo(sum, character, server));
    }

    /// <summary>
    /// Whether players may change their gear, cases and pets in their current room or map. Costumes may be changed anywhere.
    /// </summary>
    public static bool MayChange(Player player) => player.Field.Room is not { KeepsEquipment: true };

    // Whether a request is about the equipment that is worn now. Some clients then send the ID of the set in use, counted from 0, and
    // others send no set.
    bool IsNow(int setNo) => setNo >= 0 && setNo <= Server.Tables.constData.equipSetNumMax;

    // Requests use the same IDs of body parts for equipment and costumes, so the kind of item decides which of the two is changed.
    bool PutOn(Character character, ItemElement kind, EquipPutOnRequestPacket.EquipPoint wish, long uid) => kind.isAvatar
        ? Costumes.PutOn(character, Costumes.PartFor(kind, wish, character, Server), uid, Server) is null
        : Wardrobe.PartFor(kind, wish, character, Server) is { } part && PutOn(character, part, uid, Server) is null;

    /// <summary>Saves the equipment that a player wears now, and sends it and its effects to the clients.</summary>
    public static void Show(Player player, bool isQuiet = false)
    {
        Hire.Return(player);
        // Players dismount as soon as their mount is no longer equipped, whether they took it off or its rental time ended.
        if (player.Character.Mount != 0 && player.Character.Mount != Riding.MountOf(player.Character, player.Session.Server))
            player.Dismount();
        player.Session.Server.Characters.Save(player.Character);
        player.ShowStatus();
        if (!isQuiet)
            player.Field.Show(player, player, Looks.Changed(player));
    }

    /// <summary>Counts newly worn equipment or costumes towards a player's achievements.</summary>
    public static void NoteChange(Player player, ItemElement kind) =>
        Deeds.Note(player, kind.isAvatar ? AchieveType.ChangeAvatar : AchieveType.ChangeEquip, kind.itemNo);

    /// <summary>Puts an item on a body part; if it cannot be worn, returns the reason.</summary>
    public static EquipNgReason? PutOn(Character character, EquipParts part, long uid, Server server)
    {
        if (server.Items.Find(character, uid) is not { Place: (int)InventoryType.BAG } item || server.Tables.itemData.Find(item.No) is not { } kind)
            return EquipNgReason.NgReason_Invalid;
        // An item in a case takes effect there, and cannot be worn as well.
        if (item.Marks.Count > 0)
            return EquipNgReason.NgReason_Invalid;
        if (!Wardrobe.PartsFor(kind, character, server).Contains(part))
            return EquipNgReason.NgReason_ItemSubType;
        if (Refuse(character, item, kind, server) is { } reason)
            return reason;
        if (part == EquipParts.Left && (character.Worn.GetValueOrDefault(EquipParts.Right) == uid
            || !FitsBeside(Worn(character, EquipParts.Right, server), kind, character, server)))
            return EquipNgReason.NgReason_DualEquip;
        // Only one ring of each job can be worn.
        if (kind.itemsubKind == ItemElement.NewItemSubKind.FEATURE_RING && character.Worn.Any(other => other.Key != part && other.Value != uid
            && server.Tables.itemData.Find(server.Items.Find(character, other.Value)?.No ?? 0) is { itemsubKind: ItemElement.NewItemSubKind.FEATURE_RING } ring
            && ring.generalValue1 == kind.generalValue1))
            return EquipNgReason.NgReason_Invalid;
        TakeOff(character, uid);
        character.Worn[part] = uid;
        Hire.Begin(item, kind, server);
        FreeLeftHand(character, server);
        return null;
    }

    /// <summary>Empties the left hand if its item does not fit the weapon in the right hand. Returns false if the item may stay.</summary>
    public static bool FreeLeftHand(Character character, Server server) =>
        !FitsBeside(Worn(character, EquipParts.Right, server), Worn(character, EquipParts.Left, server), character, server)
        && character.Worn.Remove(EquipParts.Left);

    /// <summary>
    /// Checks worn gear again after the item has changed, for example by evolving. Takes it off if the character may no longer wear it, and
    /// keeps the weapon in the left hand if both weapons still fit together.
    /// </summary>
    public static void Refit(Character character, Item item, Server server)
    {
        var worn = character.Worn.ToArray();
        if (PutOn(character, Array.Find(worn, part => part.Value == item.Uid).Key, item.Uid, server) is not null)
            TakeOff(character, item.Uid);
        else if (worn.FirstOrDefault(part => part.Key == EquipParts.Left).Value is > 0 and var left && !character.Worn.ContainsValue(left))
            PutOn(character, EquipParts.Left, left, server);
        server.Characters.Save(character);
    }

    /// <summary>Returns the reason why a character may not wear an item; null if it may.</summary>
    public static EquipNgReason? Refuse(Character character, Item item, ItemElement kind, Server server) =>
        character.Level < kind.equipLv && item.LiftedFor != character.No ? EquipNgReason.NgReason_Level
        : item.BoundTo != 0 && item.BoundTo != character.No ? EquipNgReason.NgReason_ReleaseCharaNo
        : !IsFor(character.Job, kind, server) ? EquipNgReason.NgReason_Job
        : !Wardrobe.IsFor(character.Sex, kind) ? EquipNgReason.NgReason_SexType
        : null;

    /// <summary>Takes off an item. If it was the weapon in the right hand, the left hand is emptied as well.</summary>
    public static bool TakeOff(Character character, long uid)
    {
        var part = character.Worn.FirstOrDefault(worn => worn.Value == uid, new(EquipParts.None, 0)).Key;
        if (part == EquipParts.Right)
            character.Worn.Remove(EquipParts.Left);
        return character.Worn.Remove(part);
    }

    /// <summary>
    /// Whether a job may wear an item. An advanced job may also wear everything that the job before it may wear. Items for the novice are
    /// an exception, because every character once was a novice.
    /// </summary>
    public static bool IsFor(int no, ItemElement kind, Server server) => !kind.ignoreEquipJobIds.Contains(no)
        && (kind.equipJobIds.Contains(no) || server.Tables.jobData.FindByJobID(no)?.formerJobId is > 1 and var former && kind.equipJobIds.Contains(former));

    static bool FitsBeside(ItemElement? right, ItemElement? left, Character character, Server server) =>
        META.CheckLeftWeaponCombination(right, left, server.Tables.jobData.FindByJobID(character.Job)?.jobRank ?? 0);

    /// <summary>Item that a character wears on a body part.</summary>
    public static ItemElement? Worn(Character character, EquipParts part, Server server) =>
        character.Worn.TryGetValue(part, out var uid) && server.Items.Find(character, uid) is { } item ? server.Tables.itemData.Find(item.No) : null;
}
