using Condition;
using OverheadPanel;

/// <summary>A character that stands in the field: the own player, others, monsters; people to talk to and previews have classes of their own.</summary>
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

    /// <summary>What an object of a siege or of a raid stands for.</summary>
    public int siegeObjectID, userRaidUID;
    public bool userRaidRewardAutoDelete;

    /// <summary>Height in metres.</summary>
    public float tall = 1.9f;

    /// <summary>A thing to talk to, without a shadow of its own.</summary>
    public bool isObjNPC;

    public int stHpRate = 100;
    public int stBaseLevel;
    public bool isPartyMember;

    /// <summary>It uses an item and does nothing else meanwhile.</summary>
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

    /// <summary>The element with which a monster attacks.</summary>
    public virtual int AttackElementNo => monster?.atk_element_no ?? 0;

    public virtual JobElement? jobElement
    {
        get => field?.id == jobNo ? field : field = GlobalResources.instance.jobData.FindByJobID(jobNo);
        set;
    }

    /// <summary>Whether it is busy; with an emotion or without.</summary>
    public bool isAnyAction => isAnyActionNotEmotion || isEmotioning;
    public bool isAnyActionNotEmotion => skillContoroler.isAttacking() || isStepping || isLandingWaiting || isUsingItem;

    protected override void OnCreate()
    {
        skillContoroler = new(this);
        attackCollisionManager = new();
        m_condition_manager = new(this);
        moveFloor = SceneManager.inst is { hasMoveFloor: true } ? new MoveFloorEnable(Transform) : MoveFloorDisable.instance;
    }

    /// <summary>Whether both are on different sides. A spectator is on none.</summary>
    public bool IsFoeOf(FieldPlayerController other) =>
        teamType != other.teamType && teamType != GameConstants.TeamType.Empty && other.teamType != GameConstants.TeamType.Empty;
}
