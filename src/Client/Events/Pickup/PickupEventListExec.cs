using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>Knows what goes on for the player, and puts the icon on the main screen that leads there, or to the quick ways.</summary>
public sealed class PickupEventListExec : Component
{
    public const string PICKUP_DISPLAY_DATE_KEY = "PickupDisplayDate";

    /// <summary>Seconds that the player has to stand still, and seconds after an arrival in which this may begin.</summary>
    const double rest = 2, Patience = 30;

    ConvenienceIcon? eventIcon;

    public static PickupEventListExec? instance { get; private set; }

    /// <summary>Opens the quick ways.</summary>
    public static Func<SceneObject> createMenu { get; set; } = null!;

    /// <summary>Opens the list of events; told whether the player has gone to one of them, it has closed.</summary>
    public static Func<List<PickupEventElement>, Action<bool>, SceneObject> createList { get; set; } = null!;

    /// <summary>What there is for the player, the newest first.</summary>
    public List<PickupEventElement> eventList { get; private set; } = [];

    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    [ModuleInitializer]
    internal static void Register() => ArrivalSteps.Add(ArrivalSteps.Turn.Windows, _ => ShowOnceADay());

    /// <summary>Whether the current field tells of events at all.</summary>
    public static bool IsCreateField() => SceneManager.inst is { currentField: not null, isInstanceField: false, isCurrentTutorialMap: false };

    public static PickupEventListExec Create() => instance.Exists() ? instance : new SceneObject(nameof(PickupEventListExec)).Add<PickupEventListExec>();

    /// <summary>Reads what is written down for years while the curtain is closed; later it would hold up a frame.</summary>
    public static IEnumerator Prepare()
    {
        var events = GlobalResources.instance.pickupEventData;
        // Nobody else asks for them before the player has arrived.
        yield return BackgroundWork.Start(() => events.elements);
        _ = GlobalResources.instance.popupMessageData.values;
    }

    /// <summary>It goes with its field.</summary>
    public static void Leave()
    {
        if (instance.Exists())
            instance.Object.Destroy();
    }

    protected override void OnCreate()
    {
        instance = this;
        eventList = AdjustEventList(GlobalResources.instance.pickupEventData.elements);
        if (isCreateSystemMenuIcon())
            AddIcon(ConvenienceIcon.CreateSystemMenu(), () => GameSystem.inst.conveniWindow = createMenu());
        // Newcomers have nothing to look up there yet.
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
        // Whoever has no words of his own for them reads the English ones, as everywhere else.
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

    /// <summary>A draw is only told of while it is on sale.</summary>
    public static bool IsDispGacha(PickupEventElement row) => row.gachaId < 1 || SceneManager.noticeSaleExec.FindGacha(row.gachaId) is not null;

    /// <summary>Whether a new day has begun since the list last opened by itself.</summary>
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

    // It opens while the player stands about. It disturbs nobody who walks, fights, reads or has a lesson; the next arrival will do.
    // Auto-play stops where the player has something to do himself, as right before a ruler.
    static IEnumerator ShowOnceADay()
    {
        if (instance is not { eventList.Count: > 0 } events || !IsElapsedDisplayableTime(Now) || !IsTriggerAchieveClear())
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

    static bool IsFree => UIManager.MainUIFocused && !GameSystem.inst.nowWindowManager.Exists() && !PagedMessageWindow.IsCreated()
        && !SceneManager.inst.mapNamePlateObj.Exists() && !TweenMessageManager.IsBusy && !InformTextWindow.isTelling
        && GameSystem.inst.tutorialFlowManager.currentTutorialTask is null && !GameSystem.inst.activeConveniWindow
        && PlayerController.inst is { isDead: false, isAnyAction: false, foes.MayComeSoon: false };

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
