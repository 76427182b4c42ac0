using Condition;
using OverheadPanel;

/// <summary>A character on the map: the player's own, another player or a monster. NPCs and previews are derived classes.</summary>
public partial class FieldPlayerController : Component
{
    public GameConstants.TeamType teamType;
    public int playerNo;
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
    public int generalValue;

    /// <summary>
    /// For NPCs that are objects: unique ID of the object in a siege (battle for a fort); unique ID of the raid whose rewards the object
    /// gives out.
    /// </summary>
    public int siegeObjectID, userRaidUID;
    public bool userRaidRewardAutoDelete;

    /// <summary>Height of the character in metres.</summary>
    public float tall = 1.9f;

    /// <summary>Whether this NPC is an object, such as a signpost. Objects cast no shadow.</summary>
    public bool isObjNPC;

    public int stHpRate = 100;
    public int stBaseLevel;
    public bool isPartyMember;

    /// <summary>Whether the character is using an item. It cannot do anything else meanwhile.</summary>
    public bool isUsingItem;

    public OverheadPanelFPC? overheadPanel;
    public PlayerConstantData ConstantData { get; } = new();
    public SkillControler skillContoroler { get; private set; } = null!;
    public AttackCollisionManager attackCollisionManager { get; private set; } = null!;
    public FieldPlayerConditionManager m_condition_manager { get; protected set; } = null!;
    public MoveFloor moveFloor { get; protected set; } = MoveFloorDisable.instance;

    public virtual int jobNo { get; set; }
    public virtual bool IsLevelMax { get; set; }
    public virtual ElementType extraElementType { get; set; }
    public virtual int ReincarnationCount { get; set; }
    public virtual string VoiceID => VoiceSoundManager.NONE_VOICEPACK;

    /// <summary>ID of the element (such as fire) of the monster's attacks.</summary>
    public virtual int AttackElementNo => monster?.atk_element_no ?? 0;

    public virtual JobElement? jobElement
    {
        get => field?.id == jobNo ? field : field = GlobalResources.instance.jobData.FindByJobID(jobNo);
        set;
    }

    /// <summary>Whether the character is busy with any action, including gestures.</summary>
    public bool isAnyAction => isAnyActionNotEmotion || isEmotioning;
    public bool isAnyActionNotEmotion => skillContoroler.isAttacking() || isStepping || isLandingWaiting || isUsingItem;

    protected override void OnCreate()
    {
        skillContoroler = new(this);
        attackCollisionManager = new();
        m_condition_manager = new(this);
        moveFloor = SceneManager.inst is { hasMoveFloor: true } ? new MoveFloorEnable(Transform) : MoveFloorDisable.instance;
    }

    /// <summary>Whether two characters belong to different teams. Spectators belong to none.</summary>
    public bool IsFoeOf(FieldPlayerController other) =>
        teamType != other.teamType && teamType != GameConstants.TeamType.Empty && other.teamType != GameConstants.TeamType.Empty;
}
