/*
 * Turns a character's stored looks, worn equipment and costume into the packets that clients draw
 * characters from. The private Worn resolves equipment slots to item numbers, and Costumes.Shown
 * supplies the costume as an array indexed by AvatarParts. Dress, Told and Changed each combine
 * these two sources for a different packet family, so a new visible part has to be added to all
 * three. Methods that take a Player also fill in its seat, while those that take a Character work
 * without anybody playing it.
 */
using static EquipListResponsePacket;

namespace LocalServer;

/// <summary>Describes the appearance of characters to clients.</summary>
static class Looks
{
    /// <summary>Whether the character's face, hair and colours exist for its gender.</summary>
    public static bool Exists(Character character, GlobalResources tables) =>
        tables.charaFaceTypeList.Find(character.Face)?.sex == character.Sex
        && tables.charaHairTypeList.Find(character.Hair)?.sex == character.Sex
        && tables.charaHairColorList.Find(character.HairColor) is not null
        && tables.charaSkinColorList.Find(character.SkinColor) is not null;

    /// <summary>
    /// Collects who the player is rather than what is worn. Without a guild the guild number is 0,
    /// the name empty and the join date the default value; without an alliance its number is 0.
    /// </summary>
    public static ChrInfoResponsePacket Info(Player player)
    {
        var character = player.Character;
        var guild = player.Session.Server.Get<Guilds>().Of(character);
        var alliance = player.Session.Server.Get<Alliances>().Of(guild);
        // The two dates differ in kind: the guild's join date is sent in the server's local time,
        // the account's creation date in UTC.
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
            isLevelMaxBonus = Numbers.IsComplete(character, player.Session.Server),
            lastNiceRankingWinnersRank = player.Session.Server.Get<Contests>().LastRank(character),
            guild_no = guild?.Id ?? 0,
            guild_name = guild?.Name ?? "",
            join_date = guild?.Members.Find(member => member.No == character.No)?.Joined.LocalDateTime ?? default,
            alli_no = alliance?.Id ?? 0,
            teamType = player.Side,
            hp_rate_100 = player.HpPercent,
            mount_id = character.Mount,
            summoner_transform_id = player.Shape,
            soloRankingTrophyId = character.Trophy,
            missionStartDate = player.Session.Server.Accounts.Of(character).Created.UtcDateTime,
            autorun_status = player.AutoState,
            equipElementTypeLv11Over = player.Status.equipElementTypeLv11Over,
        };
    }

    /// <summary>Sends a character's current name, guild and job to all players who see it.</summary>
    public static void Renew(Player player) => player.Field.Tell(player, Info(player));

    /// <summary>
    /// Identifies the character by its seat, so it suits only somebody who is in play. The overload
    /// below with the same name returns plain item numbers instead.
    /// </summary>
    public static ChrAvatarResponsePacket Worn(Player player) =>
        Dress(new ChrAvatarResponsePacket { inSeatNumber = player.Seat }, player.Character, player.Session.Server);

    /// <summary>
    /// Identifies the character by number and name instead of a seat, so it also works for
    /// characters nobody is playing. Restoring uses it for deleted ones.
    /// </summary>
    public static ChrAvatar2ResponsePacket Listed(Character character, Server server) =>
        Dress(new ChrAvatar2ResponsePacket { inCharactorNumber = character.No, inName = character.Name }, character, server);

    /// <summary>Describes the appearance of any character; answers with a failure if there is no such character.</summary>
    public static CharacterLooksInfoResponsePacket Told(Character? character, Server server)
    {
        if (character is null)
            return new() { result = ServerApiResult.GAMEAPIRESULT_FAIL };
        // Equipment is looked up by EquipParts and the costume by the integer value of
        // AvatarParts. The two enums are separate, so an index of one must not be used for the
        // other.
        var worn = Worn(character, server);
        var costume = Costumes.Shown(character, server);
        return new()
        {
            result = ServerApiResult.GAMEAPIRESULT_OK,
            sex_no = character.Sex,
            face_no = character.Face,
            hair_no = character.Hair,
            body_color_no = character.SkinColor,
            hair_color_no = character.HairColor,
            equip_cap_no = worn[EquipParts.Head],
            equip_top_no = worn[EquipParts.Top],
            equip_bottom_no = worn[EquipParts.Under],
            equip_right_weapon_no = worn[EquipParts.Right],
            equip_left_weapon_no = worn[EquipParts.Left],
            avatar_cap_no = costume[(int)AvatarParts.Head],
            avatar_top_no = costume[(int)AvatarParts.Top],
            avatar_bottom_no = costume[(int)AvatarParts.Under],
            avatar_right_weapon_no = costume[(int)AvatarParts.Right],
            avatar_left_weapon_no = costume[(int)AvatarParts.Left],
            avatar_accessoryA_no = costume[(int)AvatarParts.Accessory1],
            avatar_accessoryB_no = costume[(int)AvatarParts.Accessory2],
            avatar_accessoryC_no = costume[(int)AvatarParts.Accessory3],
            avatar_accessoryD_no = costume[(int)AvatarParts.Accessory4],
            avatar_accessoryE_no = costume[(int)AvatarParts.Accessory5],
            avatar_accessoryF_no = costume[(int)AvatarParts.Accessory6],
            avatar_accessoryG_no = costume[(int)AvatarParts.Accessory7],
            avatar_accessoryH_no = costume[(int)AvatarParts.Accessory8],
        };
    }

    /// <summary>Describes a character's changed equipment and costume to players who already see the character.</summary>
    public static EquipReloadResponse Changed(Player player)
    {
        // Both are read afresh from the character, so call this only after its worn items or
        // costume have been changed.
        var worn = Worn(player.Character, player.Session.Server);
        var costume = Costumes.Shown(player.Character, player.Session.Server);
        var change = new EquipReloadResponse
        {
            seatId = player.Seat,
            CapsItemNo = worn[EquipParts.Head],
            TopsItemNo = worn[EquipParts.Top],
            BottomsItemNo = worn[EquipParts.Under],
            Weapon1ItemNo = worn[EquipParts.Right],
            Weapon2ItemNo = worn[EquipParts.Left],
            avatarCapsItemNo = costume[(int)AvatarParts.Head],
            avatarTopsItemNo = costume[(int)AvatarParts.Top],
            avatarBottomsItemNo = costume[(int)AvatarParts.Under],
            avatarWeapon1ItemNo = costume[(int)AvatarParts.Right],
            avatarWeapon2ItemNo = costume[(int)AvatarParts.Left],
        };
        // Copies everything from Accessory1 to the end of the costume in one go. This relies on
        // the accessories being the last entries of the array, in the order the packet expects.
        // CopyTo throws if avatarAccessoryItemNo is shorter than that rest, so a longer costume
        // array needs a longer target too.
        costume.AsSpan((int)AvatarParts.Accessory1).CopyTo(change.avatarAccessoryItemNo);
        return change;
    }

    /// <summary>
    /// Fills the fields that both avatar packets inherit from ChrAvatarLook. It changes the given
    /// object and returns it under its own type, so callers can set their identifying fields first
    /// and send the result directly.
    /// </summary>
    static T Dress<T>(T look, Character character, Server server) where T : ChrAvatarLook
    {
        var worn = Worn(character, server);
        var costume = Costumes.Shown(character, server);
        look.inSex_no = character.Sex;
        look.inFace_no = character.Face;
        look.inHair_no = character.Hair;
        look.inHair_color_no = character.HairColor;
        look.inBody_color_no = character.SkinColor;
        look.inHead_no = worn[EquipParts.Head];
        look.inTops_no = worn[EquipParts.Top];
        look.inBottoms_no = worn[EquipParts.Under];
        look.inRightweapon_no = worn[EquipParts.Right];
        look.inLeftweapon_no = worn[EquipParts.Left];
        // The costume goes into fields of its own and does not replace the equipment above, so the
        // client receives both sets of numbers.
        look.avatarHead_no = costume[(int)AvatarParts.Head];
        look.avatarTops_no = costume[(int)AvatarParts.Top];
        look.avatarBottoms_no = costume[(int)AvatarParts.Under];
        look.avatarRightweapon_no = costume[(int)AvatarParts.Right];
        look.avatarLeftweapon_no = costume[(int)AvatarParts.Left];
        look.avatarAccessoryA_no = costume[(int)AvatarParts.Accessory1];
        look.avatarAccessoryB_no = costume[(int)AvatarParts.Accessory2];
        look.avatarAccessoryC_no = costume[(int)AvatarParts.Accessory3];
        look.avatarAccessoryD_no = costume[(int)AvatarParts.Accessory4];
        look.avatarAccessoryE_no = costume[(int)AvatarParts.Accessory5];
        look.avatarAccessoryF_no = costume[(int)AvatarParts.Accessory6];
        look.avatarAccessoryG_no = costume[(int)AvatarParts.Accessory7];
        look.avatarAccessoryH_no = costume[(int)AvatarParts.Accessory8];
        // Sent beside the accessories themselves, and worked out by Costumes rather than counted
        // from the fields above.
        look.avatarAccessoryCapacity = Costumes.Accessories(character, server);
        return look;
    }

    /// <summary>
    /// Gives every equipment slot an entry, so callers can index without testing for a missing key.
    /// character.Worn holds the unique number of an item, which is resolved here to its item
    /// number: a slot with unique number 812 of an item numbered 3005 yields 3005. An empty slot,
    /// or one whose item can't be found, yields 0. ToDictionary throws on equal keys, so EquipParts
    /// must not get two names for one value.
    /// </summary>
    static Dictionary<EquipParts, int> Worn(Character character, Server server) => Enum.GetValues<EquipParts>().ToDictionary(place => place, place =>
        character.Worn.TryGetValue(place, out var uid) ? server.Items.Find(character, uid)?.No ?? 0 : 0);
}
