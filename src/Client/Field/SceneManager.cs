/// <summary>Root object of the current map, with its managers and the settings that affect the game.</summary>
public sealed partial class SceneManager : Component
{
    /// <summary>
    /// Set first in OnCreate, so it refers to the scene manager created last. Until then it is
    /// null, despite its type.
    /// </summary>
    public static SceneManager inst { get; private set; } = null!;

    /// <summary>
    /// The managers are static, so other code reaches them without an instance. CreateManagers
    /// fills them one after another, and a later SceneManager overwrites them, so read them again
    /// after a change instead of keeping a reference. Until they are filled they are null, despite
    /// their types.
    /// </summary>
    public static FieldPlayerManager fieldPlayerManager { get; private set; } = null!;
    public static MobManager mobManager { get; private set; } = null!;
    public static OPCManager opcManager { get; private set; } = null!;
    public static NPCManager npcManager { get; private set; } = null!;
    public static EffectManager effectManager { get; private set; } = null!;
    public static PortalManager portalManager { get; private set; } = null!;
    public static SoundManager soundManager { get; private set; } = null!;
    public static NetManager netManager { get; private set; } = null!;
    public static ObjectManager objectManager { get; private set; } = null!;
    public static ServerTimeManager serverTimeManager { get; private set; } = null!;
    public static NoticeSaleExec noticeSaleExec { get; private set; } = null!;
    public static GameEventManager gameEventManager { get; private set; } = null!;
    public static UISoundManager uiSoundManager { get; private set; } = null!;
    public static MotionManager motionManager { get; private set; } = null!;
    public static SwitchConditionManager switchConditionManager { get; private set; } = null!;
    public static FieldObjectManager fieldObjectManager { get; private set; } = null!;
    public static VoiceSoundManager voiceSoundMnaager { get; private set; } = null!;
    public static SetupLoginResourceManager setupLoginResourceManager { get; private set; } = null!;

    /// <summary>
    /// Unlike the managers, these settings belong to the instance and are made anew with each
    /// SceneManager. They are still null while CreateManagers runs, so a manager must not read them
    /// during its creation.
    /// </summary>
    public GraphicConfig graphicConfig { get; private set; } = null!;
    public MainUIConfig mainUIConfig { get; private set; } = null!;
    public VoiceConfig voiceConfig { get; private set; } = null!;
    public UISoundConfig uiSoundConfig { get; private set; } = null!;
    public ControlConfig controlConfig { get; private set; } = null!;
    public NotifyConfig notifyConfig { get; private set; } = null!;
    public UIConfig uiConfig { get; private set; } = null!;
    public CharaUniqueConfig charaUniqueConfig { get; private set; } = null!;
    public AutoPlayConfig autoPlayConfig { get; private set; } = null!;
    public EtcConfig etcConfig { get; private set; } = null!;
    /// <summary>
    /// Comes from the sound manager, which may be older than this object, so it is not reset
    /// together with the other settings.
    /// </summary>
    public SoundConfig soundConfig => soundManager.soundConfig;

    protected override void OnCreate()
    {
        inst = this;
        CreateManagers();
        CreateSettings();
        guildRoomNo = Constants.guildRoomMapNo;
        guildRoomLayoutNo = Constants.layoutMapNo;
    }

    protected override void OnUpdate()
    {
        // The pattern also fails when there is no NetManager, so before the login no area is
        // checked and no field object is updated.
        if (NetManager.inst is not { isLogin: true })
            return;
        // This only asks the server. Entering the area of switch 7 sends "switch" with 7, and the
        // action starts when the command "OnSwitch" arrives in SwitchActionFactory. The call must
        // be repeated each frame, because it also makes areas ready to be triggered again.
        switchConditionManager.CheckCondition(id => GameCommandApi.RequestCommand("switch", id));
        fieldObjectManager.Update();
    }

    void CreateManagers()
    {
        fieldPlayerManager = Object.Add<FieldPlayerManager>();
        mobManager = Object.Add<MobManager>();
        opcManager = Object.Add<OPCManager>();
        npcManager = Object.Add<NPCManager>();
        effectManager = EffectManager.hasInstance ? EffectManager.instance : EffectManager.Create();
        effectManager.Object.SetParent(Object, keepWorld: false);
        portalManager = Object.Add<PortalManager>();
        // An existing sound manager stays where it is, without a new parent. Only a new one is
        // placed under this object.
        soundManager = SoundManager.instance.Exists() ? SoundManager.instance : new SceneObject(nameof(SoundManager), Object).Add<SoundManager>();
        netManager = Object.Add<NetManager>();
        objectManager = Object.Add<ObjectManager>();
        setupLoginResourceManager = SetupLoginResourceManager.instance;
        setupLoginResourceManager.Object.SetParent(Object, keepWorld: false);
        serverTimeManager = Object.Add<ServerTimeManager>();
        noticeSaleExec = Object.Add<NoticeSaleExec>();
        gameEventManager = Object.Add<GameEventManager>();
        uiSoundManager = Object.Add<UISoundManager>();
        motionManager = MotionManager.instance;
        motionManager.Object.SetParent(Object, keepWorld: false);
        // These two are not added to an object, so they depend on the calls in OnUpdate. The
        // switch manager has no areas until SetMapNo or AddArea supplies them.
        switchConditionManager = new();
        fieldObjectManager = new();
        // The handler reads the static property when a quest is reported, so it reaches the
        // manager that is current then. Without a GameSystem no handler is added.
        GameSystem.inst?.questData.onQuestReport.Add(quest => fieldObjectManager.SetQuestState(quest, is_cleard: true));
        Object.Add<ShortCutManager>();
        voiceSoundMnaager = VoiceSoundManager.GetInstance();
    }

    void CreateSettings()
    {
        graphicConfig = new();
        mainUIConfig = new();
        voiceConfig = new();
        uiSoundConfig = new();
        controlConfig = new();
        notifyConfig = new();
        uiConfig = new();
        charaUniqueConfig = new();
        autoPlayConfig = new();
        etcConfig = new();
    }
}
