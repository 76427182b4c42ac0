using static EquipListResponsePacket;
using static EquipSetEquipFailInfo;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Saves sets of equipment, and puts them on.</summary>
public sealed class EquipSets : Feature
{
    const int LongestName = 30;

    public EquipSets(Server server) : base(server)
    {
        OnPlayer<EquipSetLoadRequest>((player, request) =>
        {
            var reply = new EquipSetLoadResponse();
            if (player.Character.Sets.TryGetValue(request.setNo, out var set))
            {
                reply.setName = set.Name;
                set.Equipment.CopyTo(reply.equipItemList, 0);
                set.Costume.CopyTo(reply.avatarItemList, 0);
            }
            player.Session.Send(reply);
        });
        OnPlayer<EquipSetSaveRequest>((player, request) => Answer<EquipSetSaveResponse>(player, Save(player.Character, request)));
        OnPlayer<EquipSetEquipRequest>((player, request) =>
        {
            // If the set is empty, the response reports a general failure instead of "wrong set ID". Only then do clients start a new set.
            var reply = new EquipSetEquipResponse { result = IsNumber(request.setNo) ? GAMEAPIRESULT_FAIL : GAMEAPIRESULT_EQUIP_SET_OUT_OF_RANGE_SET_NO };
            var isCostumeOnly = request.isAvatarOnly && !request.isEquipOnly;
            var before = WornBy(player.Character);
            if (!isCostumeOnly && !Equipping.MayChange(player))
                reply.result = GAMEAPIRESULT_INVAILD_STATE;
            else if (player.Character.Sets.TryGetValue(request.setNo, out var set))
            {
                reply.result = GAMEAPIRESULT_OK;
                reply.failList =
                [
                    .. isCostumeOnly ? [] : PutOn(player.Character, set),
                    .. request.isEquipOnly && !request.isAvatarOnly ? [] : PutCostumeOn(player, set),
                ];
            }
            player.Session.Send(reply);
            Equipping.Show(player);
            foreach (var uid in WornBy(player.Character).Except(before))
                Equipping.NoteChange(player, server.Tables.itemData.Find(server.Items.Find(player.Character, uid)!.No)!);
        });
    }

    static long[] WornBy(Character character) => [.. character.Worn.Values, .. character.Costume.Values];

    bool IsNumber(int setNo) => setNo >= 1 && setNo <= Server.Tables.constData.equipSetNumMax;

    ServerApiResult Save(Character character, EquipSetSaveRequest request)
    {
        if (!IsNumber(request.setNo))
            return GAMEAPIRESULT_EQUIP_SET_OUT_OF_RANGE_SET_NO;
        if (request.setName is not { Length: <= LongestName } name)
            return GAMEAPIRESULT_CHANGENAME_INVALID_NAME;
        request.equipItemList[(int)EquipParts.MOUNT] = 0;
        request.equipItemList[(int)EquipParts.Jewel] = 0;
        character.Sets[request.setNo] = new(name, StillThere(request.equipItemList), StillThere(request.avatarItemList));
        Server.Characters.Save(character);
        return GAMEAPIRESULT_OK;

        // When a client changes only the equipment or only the costume of a set, it sends the other half back unchanged, including items
        // that no longer exist.
        long[] StillThere(long[] uids) => [.. uids.Select(uid => Server.Items.Find(character, uid) is null ? 0 : uid)];
    }

    /// <summary>
    /// Puts on exactly the equipment of a set, but leaves mount and orb unchanged. Items that can no longer be worn stay off.
    /// </summary>
    List<EquipSetEquipFailInfo> PutOn(Character character, SavedSet set)
    {
        var failed = new List<EquipSetEquipFailInfo>();
        var before = character.Worn.ToDictionary();
        // Takes off everything before putting on the set, because a ring that is still worn would block another ring of its kind.
        foreach (var worn in character.Worn.Keys.Where(part => part is not (EquipParts.MOUNT or EquipParts.Jewel)).ToArray())
            character.Worn.Remove(worn);
        // Begins with the right hand, because its weapon decides which items fit the left hand.
        for (var part = EquipParts.Right; part < EquipParts.Max; part++)
        {
            if (part is EquipParts.MOUNT or EquipParts.Jewel)
                continue;
            var uid = set.Equipment[(int)part];
            // An item of the set may now be in a case and take effect there. The body part then keeps the item worn before, unless the set
            // uses that item on another part.
            if (Server.Items.Find(character, uid) is { Marks.Count: > 0 })
            {
                if (before.TryGetValue(part, out var kept) && !set.Equipment.Contains(kept))
                    Equipping.PutOn(character, part, kept, Server);
            }
            else if (uid != 0 && Equipping.PutOn(character, part, uid, Server) is { } reason)
                failed.Add(new() { eqIndex = IndexOf(part), ngReason = reason });
        }
        return failed;
    }

    List<EquipSetEquipFailInfo> PutCostumeOn(Player player, SavedSet set)
    {
        var failed = new List<EquipSetEquipFailInfo>();
        var spare = new Queue<Item>(player.Character.Costume.Values.Except(set.Costume)
            .Select(uid => Server.Items.Find(player.Character, uid)).OfType<Item>()
            .Where(item => item.Place == (int)InventoryType.BAG && Server.Tables.itemData.Find(item.No) is { isDeposit: not 0 }));
        player.Character.Costume.Clear();
        for (var part = AvatarParts.Top; part < AvatarParts.Max; part++)
        {
            var uid = set.Costume[(int)part];
            if (uid == 0)
                continue;
            // The costume may be in the wardrobe, because another set replaced it. If the bag is full, it swaps places with the costume
            // that was taken off.
            var isLeft = Server.Items.Find(player.Character, uid) is { Place: (int)InventoryType.AVATAR_GARAGE } costume
                && player.Bag.Carry(costume, costume.Count, InventoryType.BAG) is null && !TryExchange(costume, spare);
            if ((isLeft ? EquipNgReason.NgReason_NoRoom : Costumes.PutOn(player.Character, part, uid, Server)) is { } reason)
                failed.Add(new() { eqIndex = IndexOf(part), isAvatar = true, ngReason = reason });
        }
        return failed;
    }

    bool TryExchange(Item costume, Queue<Item> spare)
    {
        if (!spare.TryDequeue(out var other))
            return false;
        (costume.Place, other.Place) = (other.Place, costume.Place);
        Server.Database.Transact(() =>
        {
            Server.Items.Save(costume);
            Server.Items.Save(other);
        });
        return true;
    }

    static EquipIndex IndexOf(AvatarParts part) => part switch
    {
        AvatarParts.Top => EquipIndex.Index_Top,
        AvatarParts.Under => EquipIndex.Index_Bottoms,
        AvatarParts.Head => EquipIndex.Index_Caps,
        AvatarParts.Right => EquipIndex.Index_Weapon1,
        AvatarParts.Left => EquipIndex.Index_Weapon2,
        AvatarParts.Accessory1 or AvatarParts.Accessory2 => EquipIndex.Index_Accessory1 + (part - AvatarParts.Accessory1),
        _ => EquipIndex.Index_Accessory3 + (part - AvatarParts.Accessory3),
    };

    static EquipIndex IndexOf(EquipParts part) => part switch
    {
        EquipParts.Right => EquipIndex.Index_Weapon1,
        EquipParts.Left => EquipIndex.Index_Weapon2,
        EquipParts.Head => EquipIndex.Index_Caps,
        EquipParts.Top => EquipIndex.Index_Top,
        EquipParts.Under => EquipIndex.Index_Bottoms,
        EquipParts.Accessory2 => EquipIndex.Index_Accessory2,
        EquipParts.Accessory3 => EquipIndex.Index_Accessory3,
        EquipParts.Accessory4 => EquipIndex.Index_Accessory4,
        _ => EquipIndex.Index_Accessory1,
    };
}
