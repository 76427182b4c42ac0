namespace LocalServer;

/// <summary>Shows characters to clients.</summary>
static class Looks
{
    public static ChrInfoResponsePacket Info(Player player)
    {
        var character = player.Character;
        return new()
        {
            inSeatNumber = player.Seat,
            inCharaName = character.Name,
            inHairColor = (byte)character.HairColor,
            inBodyColor = (byte)character.SkinColor,
            inHairStyle = (short)character.Hair,
            inProfession = character.Job,
            inPlayerNo = character.No,
            level = (short)character.Level,
            guild_name = "",
            teamType = GameConstants.TeamType.Pc,
            base_chargeSpeed = 1,
            hp_rate_100 = player.HpPercent,
        };
    }

    public static ChrAvatarResponsePacket Worn(Player player)
    {
        var (character, worn) = (player.Character, Worn(player.Character, player.Session.Server));
        return new()
        {
            inSeatNumber = player.Seat,
            inSex_no = character.Sex,
            inFace_no = character.Face,
            inHair_no = character.Hair,
            inHair_color_no = character.HairColor,
            inBody_color_no = character.SkinColor,
            inHead_no = worn[Slot.Head],
            inTops_no = worn[Slot.Top],
            inBottoms_no = worn[Slot.Under],
            inRightweapon_no = worn[Slot.RightHand],
            inLeftweapon_no = worn[Slot.LeftHand],
        };
    }

    public static ChrAvatar2ResponsePacket Listed(Character character, Server server)
    {
        var worn = Worn(character, server);
        return new()
        {
            inCharactorNumber = character.No,
            inName = character.Name,
            inSex_no = character.Sex,
            inFace_no = character.Face,
            inHair_no = character.Hair,
            inHair_color_no = character.HairColor,
            inBody_color_no = character.SkinColor,
            inHead_no = worn[Slot.Head],
            inTops_no = worn[Slot.Top],
            inBottoms_no = worn[Slot.Under],
            inRightweapon_no = worn[Slot.RightHand],
            inLeftweapon_no = worn[Slot.LeftHand],
        };
    }

    /// <summary>The same, for those who know the character already.</summary>
    public static EquipReloadResponse Changed(Player player)
    {
        var worn = Worn(player.Character, player.Session.Server);
        return new()
        {
            seatId = player.Seat,
            CapsItemNo = worn[Slot.Head],
            TopsItemNo = worn[Slot.Top],
            BottomsItemNo = worn[Slot.Under],
            Weapon1ItemNo = worn[Slot.RightHand],
            Weapon2ItemNo = worn[Slot.LeftHand],
        };
    }

    static Dictionary<Slot, int> Worn(Character character, Server server) => Enum.GetValues<Slot>().ToDictionary(place => place, place =>
        character.Equipment.TryGetValue(place, out var uid) ? server.Items.Find(character, uid)?.No ?? 0 : 0);
}
