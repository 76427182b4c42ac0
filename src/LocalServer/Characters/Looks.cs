using static EquipListResponsePacket;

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
            inHead_no = worn[EquipParts.Head],
            inTops_no = worn[EquipParts.Top],
            inBottoms_no = worn[EquipParts.Under],
            inRightweapon_no = worn[EquipParts.Right],
            inLeftweapon_no = worn[EquipParts.Left],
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
            inHead_no = worn[EquipParts.Head],
            inTops_no = worn[EquipParts.Top],
            inBottoms_no = worn[EquipParts.Under],
            inRightweapon_no = worn[EquipParts.Right],
            inLeftweapon_no = worn[EquipParts.Left],
        };
    }

    /// <summary>The same, for those who know the character already.</summary>
    public static EquipReloadResponse Changed(Player player)
    {
        var worn = Worn(player.Character, player.Session.Server);
        return new()
        {
            seatId = player.Seat,
            CapsItemNo = worn[EquipParts.Head],
            TopsItemNo = worn[EquipParts.Top],
            BottomsItemNo = worn[EquipParts.Under],
            Weapon1ItemNo = worn[EquipParts.Right],
            Weapon2ItemNo = worn[EquipParts.Left],
        };
    }

    static Dictionary<EquipParts, int> Worn(Character character, Server server) => Enum.GetValues<EquipParts>().ToDictionary(place => place, place =>
        character.Worn.TryGetValue(place, out var uid) ? server.Items.Find(character, uid)?.No ?? 0 : 0);
}
