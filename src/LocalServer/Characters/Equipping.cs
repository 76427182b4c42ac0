using GELM.IntegrateEquip;
using static EquipListResponsePacket;
using static PacketResult;

namespace LocalServer;

/// <summary>Puts equipment on and takes it off.</summary>
public sealed class Equipping : Feature
{
    public Equipping(Server server) : base(server)
    {
        OnPlayer<EquipPutOnRequestPacket>((player, request) => Answer(player, request.outSkipChangeNotify, new EquipPutOnResponsePacket
        {
            inResult = PutOn(player, request) ? PACKET_RES_OK : PACKET_RES_NG,
            inUniqueNo = request.outUniqueNo,
        }));
        OnPlayer<EquipTakeOffRequestPacket>((player, request) => Answer(player, isQuiet: false, new EquipTakeOffResponsePacket
        {
            inResult = request.setNo == 0 && TakeOff(player.Character, request.outTakeoffParts) ? PACKET_RES_OK : PACKET_RES_NG,
            inUniqueNo = request.outTakeoffParts,
        }));
    }

    void Answer(Player player, bool isQuiet, ResponsePacket reply)
    {
        Server.Characters.Save(player.Character);
        player.Session.Send(reply);
        player.ShowStatus();
        if (!isQuiet)
            player.Field.Show(player, player, Looks.Changed(player));
    }

    // What is put on is that which is worn right now, no set for later.
    bool PutOn(Player player, EquipPutOnRequestPacket request)
    {
        var character = player.Character;
        if (request.setNo != 0 || player.Bag.Find(request.outUniqueNo) is not { } item || Server.Tables.itemData.Find(item.No) is not { } kind
            || !Suits(character, kind) || Wardrobe.PartFor(kind, request.outEquipPoint, character) is not { } part)
            return false;
        if (part == EquipParts.Left && !FitsBeside(Worn(character, EquipParts.Right), kind, character))
            return false;
        TakeOff(character, item.Uid);
        character.Worn[part] = item.Uid;
        if (part == EquipParts.Right && !FitsBeside(kind, Worn(character, EquipParts.Left), character))
            character.Worn.Remove(EquipParts.Left);
        return true;
    }

    /// <summary>Without a weapon in the right hand, the left one holds nothing either.</summary>
    static bool TakeOff(Character character, long uid)
    {
        var part = character.Worn.FirstOrDefault(worn => worn.Value == uid, new(EquipParts.None, 0)).Key;
        if (part == EquipParts.Right)
            character.Worn.Remove(EquipParts.Left);
        return character.Worn.Remove(part);
    }

    bool FitsBeside(ItemElement? right, ItemElement? left, Character character) =>
        META.CheckLeftWeaponCombination(right, left, Server.Tables.jobData.FindByJobID(character.Job)?.jobRank ?? 0);

    ItemElement? Worn(Character character, EquipParts part) =>
        character.Worn.TryGetValue(part, out var uid) && Server.Items.Find(character, uid) is { } item ? Server.Tables.itemData.Find(item.No) : null;

    internal static bool Suits(Character character, ItemElement kind) =>
        character.Level >= kind.equipLv
        && (kind.equipJobIds.Length == 0 || kind.equipJobIds.Contains(character.Job)) && !kind.ignoreEquipJobIds.Contains(character.Job)
        && kind.gender switch
        {
            ItemElement.EquipGender.MAN => character.Sex == 0,
            ItemElement.EquipGender.WOMAN => character.Sex == 1,
            _ => true,
        };
}
