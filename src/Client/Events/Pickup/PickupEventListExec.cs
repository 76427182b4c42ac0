using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.AutoGuide;
using Morvik.Context.PlayerPrefsService;

/// <summary>
/// Collects the current events for the player. Shows an icon on the main screen that opens their list or the Travel menu.
/// </summary>
public sealed class PickupEventListExec : Component
{
    public const string PICKUP_DISPLAY_DATE_KEY = "PickupDisplayDate";

    /// <summary>
    /// Seconds for which the player has to stand still before the list opens by itself; seconds after arriving on a map in which it may
    /// open.
    /// </summary>
    const double rest = 2, Patience = 30;

    ConvenienceIcon? eventIcon;

    public static PickupEventListExec? instance { get; private set; }

    /// <summary>Opens the Travel menu. The window's code sets this delegate.</summary>
    public static Func<SceneObject> createMenu { get; set; } = null!;

    /// <summary>
    /// Opens the list of events. When the list closes, the callback receives whether the player travels to one of the events. The window's
    /// code sets this delegate.
    /// </summary>
    public static Func<List<PickupEventElement>, Action<bool>, SceneObject> createList { get; set; } = null!;

    /// <summary>
    /// Current events that concern the player, newest first. They change every day at 04:00 and with the player's level.
    /// </summary>
    public List<PickupEventElement> eventList => AdjustEventList(GlobalResources.instance.pickupEventData.elements);

    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    [ModuleInitializer]
    internal static void Register() => ArrivalSteps.Add(ArrivalSteps.Turn.Windows, _ => ShowOnceADay());

    /// <summary>Whether the current map shows events. Dungeons, battles and tutorial maps do not.</summary>
    public static bool IsCreateField() => SceneManager.inst is { currentField: not null, isInstanceField: false, isCurrentTutorialMap: false };

    public static PickupEventListExec Create() => instance.Exists() ? instance : new SceneObject(nameof(PickupEventListExec)).Add<PickupEventListExec>();

    /// <summary>Reads the large event tables during the loading screen, because reading them later would cause a visible delay.</summary>
    public static IEnumerator Prepare()
    {
        var events = GlobalResources.instance.pickupEventData;
        // The table can be read on another thread, because nothing else uses it before the player has arrived.
        yield return BackgroundWork.Start(() => events.elements);
        _ = GlobalResources.instance.popupMessageData.values;
    }

    /// <summary>Removes the icon and the list when the player leaves the map.</summary>
    public static void Leave()
    {
        if (instance.Exists())
            instance.Object.Destroy();
    }

    protected override void OnCreate()
    {
        instance = this;
        if (isCreateSystemMenuIcon())
            AddIcon(ConvenienceIcon.CreateSystemMenu(), () => GameSystem.inst.conveniWindow = createMenu());
        // Do not show the icon for current events to new players, because there is nothing for them to look up yet.
        else if (isCreateEventIcon() && eventList.Count > 0)
            AddIcon(ConvenienceIcon.CreatePickupEvent(), ShowWindow);
    }

    protected override void OnDestroy()
    {
        if (instance == this)
            instance = null;
        if (eventIcon.Exists())
            eventIcon.Object.Destroy();
    }

    public bool IsCraetedIcon() => eventIcon.Exists();

    public void SetIconVisible(bool isVisible)
    {
        if (eventIcon.Exists())
            eventIcon.Object.Active = isVisible;
    }

    public void ShowWindow() => GameSystem.inst.nowWindowManager = createList(eventList, isGone => UIManager.MainUIVisible |= !isGone);

    public static List<PickupEventElement> AdjustEventList(IReadOnlyCollection<PickupEventElement> events)
    {
        // Languages without events of their own use the English ones.
        var own = CommonUtilBase.GetLocaleCodeCompress(StringTable.uiLanguageType);
        var locale = events.Any(row => row.locale == own) ? own : "en";
        var now = Now;
        return [.. events.Where(row => row.locale == locale && row.IsListed(now) && IsDispLevel(row) && IsDispGacha(row)).OrderByDescending(row => row.eventNo)];
    }

    public static bool IsDispLevel(PickupEventElement row)
    {
        var level = PlayerController.inst.playerStatus.level;
        return row.dispMinLv >= 0 && row.dispMaxLv >= 0 && level >= row.dispMinLv && (row.dispMaxLv == 0 || level <= row.dispMaxLv);
    }

    /// <summary>Whether the prize draw that an event advertises is on sale. Events without a draw are always shown.</summary>
    public static bool IsDispGacha(PickupEventElement row) => row.gachaId < 1 || SceneManager.noticeSaleExec.FindGacha(row.gachaId) is not null;

    /// <summary>Whether a new day has begun since the list last opened automatically.</summary>
    public static bool IsElapsedDisplayableTime(DateTime now) => StoredTimes.Get(PICKUP_DISPLAY_DATE_KEY) is not { } last
        || now > last && (now - last >= TimeSpan.FromDays(1) || now.TimeOfDay >= EventDay.Start && EventDay.Of(now) > EventDay.Of(last));

    public static bool IsTriggerAchieveClear() =>
        GlobalResources.instance.constData.pickupShowTriggerAchieveNo is var deed && (deed < 1 || GameSystem.inst.achieveData.CheckAchieveClear(deed));

    public static void SaveDisplayDateTime() => StoredTimes.Set(PICKUP_DISPLAY_DATE_KEY, Now);

    static bool IsCreateIcon() => !(GameSystem.inst.dungeonController is TowerAttackController)
        && (CommonApi.isLastAuthGm || !PlannerSetting.instance.disableConvenienceSystem);

    static bool isCreateEventIcon() => IsCreateIcon();

    static bool isCreateSystemMenuIcon() => IsCreateIcon()
        && (PayingCourseInfo.IsCouseType_All_(AccountInfo.inst.user_course_types) || SceneManager.inst.currentField is { field_type: FieldType.Lobby });

    // The list opens automatically only while the player stands still, without a fight, a tutorial lesson or an open window, and is not
    // selecting buttons. Otherwise it waits for the next arrival. It also stays closed during auto-play, which stops where the player has
    // to act, such as before a boss.
    static IEnumerator ShowOnceADay()
    {
        // The next round of a dungeon waits until this step is over. Players who repeat a dungeon with friends would come too late for it.
        if (instance is not { eventList.Count: > 0 } events || !IsElapsedDisplayableTime(Now) || !IsTriggerAchieveClear() || DungeonAutoPlayConfig.isPlay)
            yield break;
        var end = Clock.Now + Patience;
        var freeSince = Clock.Now;
        var place = Place;
        while (Clock.Now < freeSince + rest)
        {
            yield return null;
            if (Clock.Now > end || !events.Exists() || PlayerController.isAutoPlaying)
                yield break;
            if (!IsFree || Place != place)
            {
                freeSince = Clock.Now;
                place = Place;
            }
        }
        events.ShowWindow();
        SaveDisplayDateTime();
    }

    static Vector3 Place => PlayerController.inst.Transform.Position;

    static bool IsFree => UIManager.MainUIFocused && !AutoGuideUtils.isSelectingButtons && !GameSystem.inst.nowWindowManager.Exists()
        && !PagedMessageWindow.IsCreated() && !SceneManager.inst.mapNamePlateObj.Exists() && !TweenMessageManager.IsBusy
        && !InformTextWindow.isTelling && GameSystem.inst.tutorialFlowManager.currentTutorialTask is null
        && !GameSystem.inst.activeConveniWindow && PlayerController.inst is { isDead: false, isAnyAction: false, foes.MayComeSoon: false };

    void AddIcon(ConvenienceIcon icon, Action open)
    {
        if (UIManager.inst.mainUI is not { } screen)
        {
            icon.Object.Destroy();
            return;
        }
        eventIcon = icon;
        icon.OnCllickFunc.Add(() =>
        {
            var game = GameSystem.inst;
            if (!PlayerController.inst.isDead && UIManager.MainUIVisible && !game.activeConveniWindow && !game.nowWindowManager.Exists())
                open();
        });
        screen.RegistEventIcon(EventIconGridType.Convenience, icon.Object);
    }
}
