using static EquipListResponsePacket;
using static EquipSetEquipFailInfo;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Keeps sets of equipment, and puts them on.</summary>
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
            // An empty set is no mistake in its number: clients that hear of a failure begin it anew.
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

        // A client sends back the half that it does not change, with what is gone by now.
        long[] StillThere(long[] uids) => [.. uids.Select(uid => Server.Items.Find(character, uid) is null ? 0 : uid)];
    }

    /// <summary>Wears what a set holds and nothing else, but for mount and orb. What cannot be worn any more stays off.</summary>
    List<EquipSetEquipFailInfo> PutOn(Character character, SavedSet set)
    {
        var failed = new List<EquipSetEquipFailInfo>();
        var before = character.Worn.ToDictionary();
        // A ring that is still worn would keep out its like.
        foreach (var worn in character.Worn.Keys.Where(part => part is not (EquipParts.MOUNT or EquipParts.Jewel)).ToArray())
            character.Worn.Remove(worn);
        // The right hand decides what the left one may hold, and comes first.
        for (var part = EquipParts.Right; part < EquipParts.Max; part++)
        {
            if (part is EquipParts.MOUNT or EquipParts.Jewel)
                continue;
            var uid = set.Equipment[(int)part];
            // What lies in a case by now does as much there. Its place keeps what it holds, unless that belongs elsewhere in the set.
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
            // It may hang in the wardrobe since another set took its place. With a full bag, what came off changes places with it.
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
