/*
 * Creates the player's data objects and drives those that need a frame update. OnCreate calls
 * CreateModels once GameSystem.inst is set and the UIManager has been added. Until then the
 * properties hold null despite their non-nullable types, so nothing may read them earlier.
 * Afterwards OnUpdate passes each frame on to five of the objects.
 */
using GELM.Achievement;

// Data about the player that the whole game uses. The objects are created in this order.
public partial class GameSystem
{
    public GELM.Quest.QuestData questData { get; private set; } = null!;
    public AchieveData achieveData { get; private set; } = null!;
    public TutorialFlowManager tutorialFlowManager { get; private set; } = null!;
    public StatusEffectData statusEffectData { get; private set; } = null!;
    public ChatDatas chatDatas { get; private set; } = null!;
    public FixedChatMessageList fixedChatMessageList { get; private set; } = null!;
    public FixedChatManager fixedChatManager { get; private set; } = null!;
    public RemarkWindow remark_window { get; private set; } = null!;
    public MenuIconDatas menuIconDatas { get; private set; } = null!;
    public LoginBonusReceive loginBonusReceive { get; private set; } = null!;
    public GuidelineManager guideLineManager { get; private set; } = null!;
    public FriendDatas friendDatas { get; private set; } = null!;
    public BlackListDatas blackListDatas { get; private set; } = null!;
    public EmotionReleaseDatas emoReleaseDatas { get; private set; } = null!;
    public VoiceReleaseDatas voiceReleaseDatas { get; private set; } = null!;
    public SiegeFortDatas siegeFortDatas { get; private set; } = null!;
    public OfficialPvRankingDatas officialPvRankingDatas { get; private set; } = null!;
    public AttackCollisionManager attackCollisionManager { get; private set; } = null!;

    /// <summary>Controller of the room (such as a dungeon) that the player's own character is in; null outside rooms.</summary>
    public DungeonControllerSuperClass? dungeonController
    {
        // Turns a controller that no longer exists into a plain null, so that callers can rely on
        // ?. and ??, as GetAutoPlayAllyCoopType does.
        get => field.Exists() ? field : null;
        set;
    }

    /// <summary>
    /// Outside rooms this gives the default value of RoomType, not null.
    /// </summary>
    public DungeonControllerSuperClass.RoomType dungeonRoomType => dungeonController?.roomType ?? default;

    void CreateModels()
    {
        questData = GELM.Quest.QuestData.Create(null);
        achieveData = AchieveData.Create(null);
        // Lets the quests react to newly cleared achievements. Both objects must exist by now,
        // since the handler is bound to this questData instance.
        achieveData.onAddNewClearAchieve.Add(questData.UpdateAchieveClear);
        tutorialFlowManager = TutorialFlowManager.Create(null);
        // These three are components with scene objects of their own, so they are placed below the
        // game system's object; the models that follow are created with plain constructors.
        foreach (var model in (Component[])[questData, achieveData, tutorialFlowManager])
            model.Object.SetParent(Object, keepWorld: false);

        statusEffectData = new();
        chatDatas = new();
        fixedChatMessageList = new();
        fixedChatMessageList.LoadAll();
        fixedChatManager = new();
        remark_window = new();
        menuIconDatas = new();
        loginBonusReceive = new();
        // Takes the two references as they are now, so questData and achieveData must be created
        // first; moved further up, this line would pass null without a compiler warning.
        guideLineManager = new(questData, achieveData);
        friendDatas = new();
        blackListDatas = new();
        emoReleaseDatas = new();
        voiceReleaseDatas = new();
        siegeFortDatas = new();
        officialPvRankingDatas = new();

        new SceneObject(nameof(SceneManager), Object).Add<SceneManager>();
        attackCollisionManager = new();
        avatargen.Init();
    }

    /// <summary>
    /// An object created above that needs work in each frame has to be added here, as these calls
    /// are its link to the frame loop.
    /// </summary>
    protected override void OnUpdate()
    {
        chatDatas.Update();
        remark_window.Update();
        fixedChatManager.Update();
        statusEffectData.Update();
        attackCollisionManager.Update();
    }
}
