/*
 * Changes the look of a character on the map when the server reports its new equipment. Register
 * makes the message known and sets Reload as its handler. Reload finds the character by its seat
 * and calls Dress, at once for the player's own character and through a limiter for others. Dress
 * builds the new look and hands it to the character.
 */
using System.Runtime.CompilerServices;
using static AvatarUtil;
using static PacketType;

static class EquipmentPushes
{
    [ModuleInitializer]
    internal static void Register()
    {
        // This message has no request; only the response class is registered.
        PacketRegistry.AddReply<EquipReloadResponse>(PACKET_TYPE_EQUIP_RELOAD);
        NetManager.AddSystemPacket<EquipReloadResponse>(PACKET_TYPE_EQUIP_RELOAD, Reload);
    }

    static void Reload(EquipReloadResponse worn)
    {
        if (FieldPlayerManager.inst.GetFieldPlayerBySeatId(worn.seatId) is not { } character)
            return;
        // It takes milliseconds to dress a character, and some players may change their clothes all the time.
        if (character.IsOwnPC)
            Dress(character, worn);
        else
            NetManager.OnceASecond(character, () => Dress(character, worn));
    }

    static void Dress(FieldPlayerController character, EquipReloadResponse worn)
    {
        // The call may have been delayed, and the character may be gone by now.
        if (!character.Exists())
            return;
        var look = character.ownAvatarDisplay.Clone();
        var costumes = worn.avatarAccessoryItemNo;
        look.SetEquipItemIds(GetEquipId(worn.avatarCapsItemNo, worn.CapsItemNo), GetEquipId(worn.avatarTopsItemNo, worn.TopsItemNo),
            GetEquipId(worn.avatarBottomsItemNo, worn.BottomsItemNo), GetEquipId(worn.avatarWeapon1ItemNo, worn.Weapon1ItemNo),
            GetEquipId(worn.avatarWeapon2ItemNo, worn.Weapon2ItemNo), Accessory(0), Accessory(1), Accessory(2), Accessory(3),
            Accessory(4), Accessory(5), Accessory(6), Accessory(7));
        // The weapon categories come from the real weapons, even if costumes cover them.
        character.OverWriteReserveAvatarTask(look, (byte)ItemUtil.GetWeaponCategory(worn.Weapon1ItemNo),
            (byte)ItemUtil.GetLeftWeaponCategory(worn.Weapon2ItemNo), SceneManager.inst.graphicConfig.GetAvatarQuality(character));

        // Passes 0 as the worn item, so ordinary accessories do not get into the look.
        int Accessory(int place) => GetEquipId(costumes[place], 0);
    }
}
