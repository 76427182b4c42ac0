using System.Collections;

/// <summary>Plays the short sounds of the interface. A few frequent ones stay in memory, and the others are loaded on demand.</summary>
public sealed class UISoundManager : Component
{
    const float PlayDelayTimeMax = 0.3f;
    const float DefaultUnloadTime = 15;

    /// <summary>
    /// Frames that loading a sound may take in any case. Without a graphics card, the four frames that it usually needs can last longer than
    /// <see cref="PlayDelayTimeMax"/>.
    /// </summary>
    const int UsualFrames = 6;

    /// <summary>
    /// Minimum number of seconds between two identical sounds. Simultaneous requests are played as one sound, because several would only be
    /// louder.
    /// </summary>
    const double LeastGap = 0.08;

    static UISoundManager? _instance;

    readonly List<LoadedSound> loadedList = [];
    AudioSource audioSource = null!;
    double nextUnloadCheckTime;

    sealed class LoadedSound(SoundType type)
    {
        public readonly SoundType type = type;

        /// <summary>Loaded sound; null while it is loading.</summary>
        public AudioClip? clip;

        public double playedAt = double.NegativeInfinity;

        /// <summary>Time after which the sound may be unloaded; null if it stays in memory.</summary>
        public double? unloadTime;
    }

    public static bool isPlaying => _instance.Exists() && _instance.audioSource.IsSounding;

    public UISoundConfig soundConfig => SceneManager.inst.uiSoundConfig;

    public static void PlaySound(SoundType type)
    {
        if (_instance.Exists())
            _instance.Play(type);
    }

    public void Play(SoundType type)
    {
        if (soundConfig.isMuteUi || !resourcePathDic.TryGetValue(type, out var setting))
            return;
        if (loadedList.Find(sound => sound.type == type) is { } known)
        {
            if (Clock.Now >= known.playedAt + LeastGap)
                Play(known, setting);
            return;
        }
        var (requestTime, requestFrame) = (Clock.Now, Clock.Frame);
        Load(type, setting, sound =>
        {
            // Plays the sound only if it was loaded quickly. If it came later, it would no longer seem to belong to the button that was
            // pressed.
            if (Clock.Now < requestTime + PlayDelayTimeMax || Clock.Frame <= requestFrame + UsualFrames)
                Play(sound, setting);
            sound.unloadTime = Clock.Now + setting.unloadTime;
        });
    }

    void Play(LoadedSound sound, SettingPack setting)
    {
        if (!PlayClip(sound.clip))
            return;
        sound.playedAt = Clock.Now;
        sound.unloadTime = Clock.Now + setting.unloadTime;
    }

    /// <summary>Plays a sound once, in addition to the sounds that are already playing.</summary>
    public bool PlayClip(AudioClip? clip)
    {
        if (soundConfig.isMuteUi || clip is null)
            return false;
        audioSource.PlayOnce(clip, soundConfig.uiVolume);
        return true;
    }

    /// <summary>Loads the frequent interface sounds that stay in memory.</summary>
    public IEnumerator LoadSystem2DSound()
    {
        if (soundConfig.isMuteUi)
            yield break;
        foreach (var (type, setting) in resourcePathDic)
        {
            if (setting.unloadTime is null && !loadedList.Exists(sound => sound.type == type))
                Load(type, setting, _ => { });
        }
    }

    protected override void OnCreate()
    {
        _instance = this;
        audioSource = Object.Add<AudioSource>();
    }

    protected override void OnUpdate()
    {
        if (Clock.Now <= nextUnloadCheckTime)
            return;
        loadedList.RemoveAll(sound => sound.clip is not null && sound.unloadTime < Clock.Now);
        nextUnloadCheckTime = Clock.Now + 1;
    }

    void Load(SoundType type, SettingPack setting, Action<LoadedSound> onLoaded)
    {
        var sound = new LoadedSound(type);
        loadedList.Add(sound);
        AssetBundleManager.instance.LoadAssetBundleObject((_, clip) =>
        {
            sound.clip = clip as AudioClip;
            if (sound.clip is null)
                loadedList.Remove(sound);
            else
                onLoaded(sound);
        }, setting.path);
    }

    public enum SoundType
    {
        Yes,
        No,
        Title,
        Login,
        MenuOpen,
        MenuClose,
        MenuSelect,
        MenuDrawer,
        SendChat,
        NpcText,
        Buy,
        QuestOrder,
        QuestClear,
        QuestResult,
        LevelUp,
        JobChange,
        SatusUp,
        GuildeLine,
        Sparkle,
        Gacha,
        BuildUp,
        SkillLearn,
        Equipment,
        Disarmament,
        Transport,
        RareItem,
        LoginBonus,
        DropExpGet,
        Notice,
        CountDown,
        BattleStart,
        BattleFinish,
        Victory,
        Defeat,
        Fall,
        Failure,
        MAX_COUNT,
    }

    /// <summary>Path of a sound, and the number of seconds after which an unused sound is unloaded; null keeps it in memory.</summary>
    public readonly record struct SettingPack(string path, float? unloadTime = DefaultUnloadTime);

    /// <summary>Settings of all interface sounds. A type without an entry is silent.</summary>
    public static IReadOnlyDictionary<SoundType, SettingPack> resourcePathDic { get; } = new Dictionary<SoundType, SettingPack>
    {
        [SoundType.Yes] = new("Sound/102_SYS_YES"),
        [SoundType.No] = new("Sound/102_SYS_NO"),
        [SoundType.Title] = new("Sound/100_SYS_TITLE"),
        [SoundType.Login] = new("Sound/100_SYS_LOGIN"),
        [SoundType.MenuSelect] = new("Sound/101_SYS_MENU_SELECT", null),
        [SoundType.SendChat] = new("Sound/103_SYS_CHAT", null),
        [SoundType.NpcText] = new("Sound/104_SYS_TEXT", null),
        [SoundType.Buy] = new("Sound/105_SYS_BUY"),
        [SoundType.QuestOrder] = new("Sound/106_SYS_QUEST_ORDER"),
        [SoundType.QuestClear] = new("Sound/042_SYS_QUEST_CLEAR"),
        [SoundType.LevelUp] = new("Sound/004_SYS_LVUP"),
        [SoundType.JobChange] = new("Sound/107_SYS_JOBCHANGE"),
        [SoundType.SatusUp] = new("Sound/108_SYS_STATUSUP"),
        [SoundType.GuildeLine] = new("Sound/109_SYS_GUIDELINE"),
        [SoundType.Gacha] = new("Sound/119_SYS_GACHA_APPEAR"),
        [SoundType.BuildUp] = new("Sound/112_SYS_BUILDUP"),
        [SoundType.Failure] = new("Sound/125_SYS_FAILURE"),
        [SoundType.SkillLearn] = new("Sound/113_SYS_LEARNING"),
        [SoundType.Equipment] = new("Sound/114_SYS_EQUIPMENT"),
        [SoundType.Disarmament] = new("Sound/114_SYS_DISARMAMENT"),
        [SoundType.Transport] = new("Sound/115_SYS_TRANSPORT"),
        [SoundType.RareItem] = new("Sound/118_SYS_RAREGET", null),
        [SoundType.LoginBonus] = new("Sound/001_SYS_YES"),
        [SoundType.DropExpGet] = new("Sound/123_DROP_EXP_GET"),
        [SoundType.Notice] = new("Sound/110_SYS_NOTICE"),
        [SoundType.CountDown] = new("Sound/111_SYS_COUNT_DOWN"),
        [SoundType.BattleStart] = new("Sound/116_SYS_BATTLE_START"),
        [SoundType.BattleFinish] = new("Sound/117_SYS_BATTLE_FINISH"),
        [SoundType.Victory] = new("Sound/121_SYS_VICTORY"),
        [SoundType.Defeat] = new("Sound/122_SYS_DEFEAT"),
        [SoundType.Fall] = new("Sound/124_SYS_FALL"),
    };
}
