/*
 * Fills the score window with the status, dates, prizes and rankings of one event and adds a page
 * that lists enemies to travel to. StartWindow loads the status first, because its eventId selects
 * the event row, the prizes and the enemies. When that id finds no event, nextEvent is looked up
 * instead and supplies the title and the upcoming dates. On the enemy page, Choose works out how
 * the player can reach the chosen enemy and arms the OK button with Sail or Visit, or disables it.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using GELM.Transport;
using static StringTable;
using static StringTable.TableData;
using static TotalPointRankingEventV2EnemyElement;

/// <summary>The window of score events in which monsters of the islands give points. It takes the player to each monster.</summary>
public sealed class TotalPointRankingV2WindowController : ScoreWindowController
{
    /// <summary>
    /// Starts as an empty object so that the properties below can be read before the server has
    /// replied. StartWindow replaces it as a whole.
    /// </summary>
    TotalPointRankingEventV2GetStatusResponse eventStatus = new();
    /// <summary>
    /// No more than one of the two is set, since StartWindow looks for nextEvent only if
    /// eventElement is null. If both are null, the title is empty and neither period exists.
    /// </summary>
    TotalPointRankingEventV2Element? eventElement, nextEvent;
    /// <summary>
    /// Null when the window was created without an NPC. CheckTransMobField then looks for ferries
    /// under shop number 0.
    /// </summary>
    NPCElement? host;

    public override string frameTitle => (eventElement ?? nextEvent)?.eventName ?? "";

    protected override int Point => eventStatus.rankingPoint;
    protected override int Rank => eventStatus.rankingRank;
    protected override (DateTime start, DateTime end)? Period => eventElement is { } running ? (running.startDate, running.endDate) : null;
    protected override (DateTime start, DateTime end)? Upcoming => nextEvent is { } next ? (next.startDate, next.endDate) : null;
    protected override ScorePointPrize? NextPrize => GlobalResources.instance.totalPointRankingEventV2PointRewardData.FindNext(Point, eventStatus.eventId);
    protected override IReadOnlyList<ScorePointPrize> PointPrizes => GlobalResources.instance.totalPointRankingEventV2PointRewardData.FindArray(eventStatus.eventId);
    protected override IReadOnlyList<ScoreRankPrize> RankPrizes => GlobalResources.instance.totalPointRankingEventV2RankingRewardData.FindArray(eventStatus.eventId);

    /// <summary>
    /// A module initializer runs without being called, so the window is registered for its NPC type
    /// before anybody asks for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.TotalPointRankingEventV2, npc => Create(npc).Object);

    public static TotalPointRankingV2WindowController Create(NPCElement? host = null)
    {
        var window = Create<TotalPointRankingV2WindowController>(navi: null);
        window.host = host;
        return window;
    }

    /// <summary>
    /// Only the page of monsters is filled here. Other pages must go on to the base class, or they
    /// would stay empty.
    /// </summary>
    public override void OnStartContent(CategoryInfo info)
    {
        if (info.contentView is TotalPointRankingMobListContentView page)
            ShowMonsters(page);
        else
            base.OnStartContent(info);
    }

    protected override TaskHandle LoadTop(Action<TotalPointRankingEventRanking[]?> dst, int count) =>
        CommonApi.TotalPointRankingEventV2RankingGetStart(reply => dst(reply.dataS), 0, count);

    protected override TaskHandle LoadNear(Action<TotalPointRankingEventRanking[]?> dst, int range) =>
        CommonApi.TotalPointRankingEventV2MyRankingDataGetStart(reply => dst(reply.dataS), range);

    protected override IEnumerator StartWindow()
    {
        // The lookups below need the eventId of the reply, so they have to wait for this step.
        yield return CommonUtilBase.WhileConnecting(CommonApi.TotalPointRankingEventV2GetStatusStart(reply => eventStatus = reply));
        eventElement = GlobalResources.instance.totalPointRankingEventV2Data.Find(eventStatus.eventId);
        if (eventElement is null)
            nextEvent = GlobalResources.instance.totalPointRankingEventV2Data.FindNext(SceneManager.serverTimeManager.EmulationTime);
        AddPages(GetStringTable(TotalPointRankingEventV2MainUI1), TotalPointRankingMobListContentView.resourcePath);
    }

    void ShowMonsters(TotalPointRankingMobListContentView page)
    {
        page.mobLabel.Value = GetStringTable(TotalPointRankingEventV2MobListUI2);
        page.fieldLabel.Value = GetStringTable(TotalPointRankingEventV2MobListUI3);
        page.pointLabel.Value = GetStringTable(TotalPointRankingEventV2MobListUI4);
        page.okButtonText.Value = GetStringTable(TotalPointRankingEventV2MobListUI5);
        // Stays disabled until Choose finds a way to travel, and therefore also when the event has
        // no enemies.
        page.okButton.Interactable = false;
        var bars = new List<TotalPointRankingMobBar>();
        foreach (var enemy in GlobalResources.instance.totalPointRankingEventV2EnemyData.FindArray(eventStatus.eventId))
        {
            var bar = page.mobBar.AddCopy();
            bar.Show(enemy);
            // The handler captures the list itself and not a copy, so a click on the first bar
            // also knows the bars added after it.
            bar.onClick.Add(chosen => Choose(page, bars, chosen, enemy));
            bar.button.GetOrAddComponent<PressedByFocus>().next = page.okButton;
            bars.Add(bar);
        }
        // Raising the click makes the first monster the chosen one through the same path as a real
        // click. It comes after the loop because Choose marks the bars that are in the list at
        // that moment.
        if (bars.Count > 0)
            bars[0].onClick.Raise(bars[0]);
    }

    void Choose(TotalPointRankingMobListContentView page, List<TotalPointRankingMobBar> bars, TotalPointRankingMobBar chosen, TotalPointRankingEventV2EnemyElement enemy)
    {
        foreach (var bar in bars)
            SelectBar.Select(bar.Object, bar == chosen);
        // A way counts only if its check returns something. An enemy of type MobField whose ferry
        // is still locked fails the first guard, falls through to the last case and gets null,
        // which disables the button.
        Func<IEnumerator>? travel = enemy.enemyFieldType switch
        {
            EnemyFieldType.MobField when CheckTransMobField(enemy) is { } ferry => () => Sail(ferry),
            EnemyFieldType.ChallengeDungeon when CheckTransChallengeDungeon(enemy) is { } person => () => Visit(person),
            _ => null,
        };
        // Handlers of earlier choices must go first. Otherwise, after clicks on monsters A and B,
        // the button would still hold the trip to A beside the trip to B.
        page.okButton.OnClick.Clear();
        page.okButton.Interactable = travel is not null;
        if (travel is not null)
            page.okButton.OnClick.Add(() => StartOnce(travel));
    }

    // Returns the ferry to a monster, if the player has unlocked it by a quest or an achievement. The NPC who hosts the event runs these
    // ferries.
    MainTowerTransportElement? CheckTransMobField(TotalPointRankingEventV2EnemyElement enemy) =>
        GlobalResources.instance.mainTowerTransportData.FindByMapIdWithShopNo(host?.shopNo ?? 0, enemy.fieldNo) is { } ferry && ferry.CheckClearCondition() ? ferry : null;

    /// <summary>
    /// An NPC is a usable destination only if its own row and the row of the map it stands on both
    /// exist.
    /// </summary>
    static NPCElement? CheckTransChallengeDungeon(TotalPointRankingEventV2EnemyElement enemy) =>
        GlobalResources.instance.npcData.Find(enemy.transportNpcNo) is { } person && GlobalResources.instance.fieldData.Find(person.fieldNo) is not null ? person : null;

    /// <summary>
    /// Opens the transport window with this one ferry and lasts until that window is gone, so the
    /// trip is still a running task while the player decides there.
    /// </summary>
    IEnumerator Sail(MainTowerTransportElement ferry)
    {
        var window = TransportWindowController.Create();
        window.frameWindowNavigation = frameWindowNavigation;
        window.UpdateContent(null, [ferry], -1, null);
        yield return Until.Gone(window.Object);
    }

    static IEnumerator Visit(NPCElement person)
    {
        // Stays false unless the dialog reports a yes, so closing the dialog without an answer
        // moves nobody.
        var isSure = false;
        yield return YesNoDialog.Create(yes => isSure = yes, GetStringTable(SystemMenuUI4), MenuIconExec.WithLoss(GetStringTable(SystemMenuUI3, person.name)));
        if (isSure)
            CommonUtil.VisitNpc(person);
    }
}
