/// <summary>A character that stands in the field.</summary>
public partial class FieldPlayerController : Component
{
    /// <summary>
    /// Answers IsOwnPC, IsOPC, IsMob and IsNPC below. InitMob sets it, but InitPC does not, so a
    /// player's type has to be set separately, as CharacterList.Add does.
    /// </summary>
    public GameConstants.PlayerType playerType;
    public GameConstants.TeamType teamType;
    public int playerNo;
    /// <summary>
    /// InitPC stores an empty text when the packet brings no name, so readers need no null check.
    /// </summary>
    public string playerName = "";
    public SeatNo seatId;
    public SeatNo ownerSeatId;

    public int guildNo { get; set; }
    public int alliNo { get; set; }
    public string guildName = "";
    public DateTime guildJoinedTime { get; set; }
    public DateTime missionStartDate;
    public int soloRankingTrophyId { get; set; }
    public int avatarRankingRank;
    public int eventstaff_type;

    /// <summary>Height in metres.</summary>
    public float tall = 1.9f;

    public AvatarDisplay avatarDisplay = new();
    /// <summary>
    /// Starts as the shared object for "not summoned", so it can be asked without a null check.
    /// MobManager.AddNewMob replaces it when a monster has a summoner.
    /// </summary>
    public ISummonMobInfo summonMobInfo = SummonMobInfo_None.instance;
    public AttackCollisionManager attackCollisionManager { get; } = new();

    /// <summary>
    /// Stays at 100 until InitPC or InitMob writes the server's value.
    /// </summary>
    public int stHpRate = 100;
    public int stBaseLevel;
    public bool isPartyMember;

    /// <summary>It is shown from any distance.</summary>
    public bool ignore_range_disp;

    /// <summary>Whether it is near enough to be drawn.</summary>
    public bool isRendering = true;

    /// <summary>
    /// Covers the player's own character and other players, but not NPCs or monsters.
    /// </summary>
    public virtual bool IsPC => IsOwnPC || IsOPC;
    public virtual bool IsOwnPC => playerType == GameConstants.PlayerType.Pc;
    public virtual bool IsOPC => playerType == GameConstants.PlayerType.Opc;
    public virtual bool IsMob => playerType == GameConstants.PlayerType.Mob;
    public virtual bool IsNPC => playerType == GameConstants.PlayerType.Npc;

    public virtual int jobNo { get; set; }
    public virtual bool IsLevelMax { get; set; }
    public virtual int ReincarnationCount { get; set; }
    /// <summary>
    /// Looked up by jobNo at each read, so it follows a change of jobNo at once.
    /// </summary>
    public virtual JobElement? jobElement => GlobalResources.instance.jobData.FindByJobID(jobNo);
    public virtual string VoiceID => "NONE_VOICE";

    /// <summary>Forgets the last field.</summary>
    public void InitPC()
    {
        // Has to run before the overload that takes a packet, because it would wipe the seat which
        // that one sets. Name, guild, team and job are not assigned here.
        seatId = 0;
        isDead = false;
        ForgetMoves();
        EmotionInit();
        ResetAliveTime();
    }

    /// <summary>Takes over what the server says about the character.</summary>
    public void InitPC(ChrInfoResponsePacket info)
    {
        (seatId, playerNo, playerName) = (info.inSeatNumber, info.inPlayerNo, info.inCharaName ?? "");
        (guildNo, guildName, alliNo, guildJoinedTime) = (info.guild_no, info.guild_name ?? "", info.alli_no, info.join_date);
        (teamType, eventstaff_type, missionStartDate) = (info.teamType, info.eventstaff_type, info.missionStartDate);
        (stHpRate, stBaseLevel, jobNo) = (info.hp_rate_100, info.level, info.inProfession);
        (soloRankingTrophyId, avatarRankingRank) = (info.soloRankingTrophyId, info.lastNiceRankingWinnersRank);
        ReincarnationCount = info.reincarnationCount;
        IsLevelMax = info.isLevelMaxBonus;
        (avatarDisplay.hair_id_org, avatarDisplay.hair_color_id_org) = (info.inHairStyle, info.inHairColor);
        avatarDisplay.body_color_id_org = info.inBodyColor;
    }

    /// <summary>
    /// Overwrites the team that MobManager.AddNewMob gave, so a summoned monster can be in another
    /// team than Mob. The position is left alone, as the monster has already been placed when it
    /// was added. The result is always true here, but an override may answer otherwise.
    /// </summary>
    public virtual bool InitMob(MobInfoResponsePacket info)
    {
        (playerType, seatId, teamType) = (GameConstants.PlayerType.Mob, info.inSeatNumber, info.teamType);
        (stHpRate, stBaseLevel) = (info.hp_rate_100, info.level);
        return true;
    }
}
