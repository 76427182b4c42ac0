using static EquipPutOnRequestPacket;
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
        OnPlayer<EquipTakeOffRequestPacket>((player, request) =>
        {
            var slot = player.Character.Equipment.FirstOrDefault(worn => worn.Value == request.outTakeoffParts);
            var isOff = request.setNo == 0 && slot.Value != 0 && player.Character.Equipment.Remove(slot.Key);
            Answer(player, isQuiet: false, new EquipTakeOffResponsePacket { inResult = isOff ? PACKET_RES_OK : PACKET_RES_NG, inUniqueNo = request.outTakeoffParts });
        });
    }

    void Answer(Player player, bool isQuiet, ResponsePacket reply)
    {
        Server.Characters.Save(player.Character);
        player.Session.Send(reply);
        player.ShowStatus();
        if (!isQuiet)
            player.Field.Show(player, player, Looks.Changed(player));
    }

    // Only what is worn right now is kept, no further sets.
    bool PutOn(Player player, EquipPutOnRequestPacket request)
    {
        var character = player.Character;
        if (request.setNo != 0 || player.Bag.Find(request.outUniqueNo) is not { } item || Server.Tables.itemData.Find(item.No) is not { } kind
            || !Suits(character, kind) || SlotOf(kind, request.outEquipPoint) is not { } slot)
            return false;
        if (slot == Slot.LeftHand && Worn(character, Slot.RightHand) is { dualEquip: false })
            return false;
        foreach (var (before, _) in character.Equipment.Where(worn => worn.Value == item.Uid).ToArray())
            character.Equipment.Remove(before);
        if (slot == Slot.RightHand && !kind.dualEquip)
            character.Equipment.Remove(Slot.LeftHand);
        character.Equipment[slot] = item.Uid;
        return true;
    }

    ItemElement? Worn(Character character, Slot slot) =>
        character.Equipment.TryGetValue(slot, out var uid) && Server.Items.Find(character, uid) is { } item ? Server.Tables.itemData.Find(item.No) : null;

    internal static bool Suits(Character character, ItemElement kind) =>
        character.Level >= kind.equipLv
        && (kind.equipJobIds.Length == 0 || kind.equipJobIds.Contains(character.Job)) && !kind.ignoreEquipJobIds.Contains(character.Job)
        && kind.gender switch
        {
            ItemElement.EquipGender.MAN => character.Sex == 0,
            ItemElement.EquipGender.WOMAN => character.Sex == 1,
            _ => true,
        };

    static Slot? SlotOf(ItemElement kind, EquipPoint wish) => (Wardrobe.SlotOf(kind), wish) switch
    {
        (var usual, EquipPoint.Auto) => usual,
        (Slot.RightHand, EquipPoint.RightWeapon) => Slot.RightHand,
        (Slot.RightHand, EquipPoint.LeftWeapon) when kind.dualEquip => Slot.LeftHand,
        (Slot.LeftHand, EquipPoint.LeftWeapon) => Slot.LeftHand,
        (Slot.AccessoryA, EquipPoint.Accessory1) => Slot.AccessoryA,
        (Slot.AccessoryA, EquipPoint.Accessory2) => Slot.AccessoryB,
        _ => null,
    };
}
