/*
 * Fills the score window for an event that is played in rooms and lets the player create and enter
 * a room. StartWindow loads the status and the player's items, and then finds the event by the
 * event_id of the status. On the room page, Choose redraws the conditions and arms the OK button
 * with Enter, which goes through key, turns and a last confirmation before the server makes the
 * room. The methods share eventStatus, which LoadStatus replaces as a whole, so it should be read
 * from the field each time and not kept.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Bag = InventoryListResponsePacket.Bag;
using static StringTable.TableData;
using static StringTable;

/// <summary>The window of score events that are played in rooms.</summary>
public sealed class TotalPointRankingWindowController : ScoreWindowController
{
    TotalPointRankingEventStatusGetResponse eventStatus = new();
    TotalPointRankingEventElement? eventElement;
    /// <summary>
    /// Both are loaded once, while the window opens. The bonus is computed from bags alone, whereas
    /// the search for a key looks at both.
    /// </summary>
    Bag[] bags = [], garages = [];

    public override string frameTitle => eventElement?.eventName ?? "";

    protected override int Point => eventStatus.ranking_point;
    protected override int Rank => eventStatus.ranking_rank;
    protected override (DateTime start, DateTime end)? Period => eventElement is { } running ? (running.startDate, running.endDate) : null;
    protected override ScorePointPrize? NextPrize => GlobalResources.instance.totalPointRankingEventPointRewardData.FindNext(Point, eventStatus.event_id);
    protected override IReadOnlyList<ScorePointPrize> PointPrizes => GlobalResources.instance.totalPointRankingEventPointRewardData.FindArray(eventStatus.event_id);
    protected override IReadOnlyList<ScoreRankPrize> RankPrizes => GlobalResources.instance.totalPointRankingEventRankingRewardData.FindArray(eventStatus.event_id);

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.TotalPointRankingEvent, _ => Create().Object);

    public static TotalPointRankingWindowController Create() => Create<TotalPointRankingWindowController>(navi: null);

    public override void OnStartContent(CategoryInfo info)
    {
        if (info.contentView is TotalPointRankingCreateContentView page)
            ShowRooms(page);
        else
            base.OnStartContent(info);
    }

    protected override TaskHandle LoadTop(Action<TotalPointRankingEventRanking[]?> dst, int count) =>
        CommonApi.TotalPointRankingEventRankingGetStart(reply => dst(reply.dataS), 0, count);

    protected override TaskHandle LoadNear(Action<TotalPointRankingEventRanking[]?> dst, int range) =>
        CommonApi.TotalPointRankingEventMyRankingDataGetStart(reply => dst(reply.dataS), range);

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(Load());
        eventElement = GlobalResources.instance.totalPointRankingEventData.Find(eventStatus.event_id);
        AddPages(GetStringTable(TotalPointRankingEventMainUI1), TotalPointRankingCreateContentView.resourcePath, UiWindowNameEnum.TotalPointRankingEvent);
    }

    /// <summary>
    /// The requests run one after another inside a single connection wait, so StartWindow continues
    /// only after the last of them. The reply of the first one is not used.
    /// </summary>
    IEnumerator Load()
    {
        yield return CommonApi.TotalPointRankingEventDataInitStart(_ => { });
        yield return LoadStatus();
        yield return CommonApi.GetInventoryItemListStart(reply => bags = [.. reply.inBag]);
        yield return CommonApi.ListupGarageStart((garage, _) => garages = garage);
    }

    /// <summary>
    /// Returns the running request so that callers can wait for it. Until the reply arrives,
    /// eventStatus still holds the old numbers.
    /// </summary>
    TaskHandle LoadStatus() => CommonApi.TotalPointRankingEventStatusGetStart(reply => eventStatus = reply);

    // The page of rooms, with the price and rewards of each, and the button to enter.

    void ShowRooms(TotalPointRankingCreateContentView page)
    {
        page.okButtonText.Value = GetStringTable(TotalPointRankingEventMakeRoomUI7);
        var bars = new List<SceneObject>();
        foreach (var room in GlobalResources.instance.totalPointRankingEventRoomData.FindArrayFromEventID(eventStatus.event_id))
        {
            var bar = page.levelBar.AddCopy();
            // The copied bar must contain a text, a picture and a button. The null checks are
            // suppressed, so a template without one of them fails here with a null reference.
            bar.GetBelow<Text>()!.Value = room.roomName;
            bar.GetBelow<PlacePicture>()!.Show(room.mapNo);
            bar.Get<Button>()!.OnClick.Add(() => Choose(page, bars, bar, room));
            bar.GetOrAddComponent<PressedByFocus>().next = page.okButton;
            bars.Add(bar);
        }
        // An event without rooms leaves the button disabled, and Choose does not run.
        page.okButton.Interactable = bars.Count > 0;
        // Chooses the first room through its click handler, which also fills the conditions. The
        // list has to be complete by then, because Choose marks its bars.
        if (bars.Count > 0)
            bars[0].Get<Button>()!.OnClick.Raise();
    }

    void Choose(TotalPointRankingCreateContentView page, List<SceneObject> bars, SceneObject chosen, TotalPointRankingEventRoomElement room)
    {
        foreach (var bar in bars)
            SelectBar.Select(bar, bar == chosen);
        ShowConditions(page, room);
        // Without this, the button would keep the rooms of earlier clicks and try to enter those
        // too.
        page.okButton.OnClick.Clear();
        page.okButton.OnClick.Add(() => StartOnce(() => Enter(page, room)));
    }

    // Items in the bag raise the score. The key that opens the room does not count if it is the player's last one, because it is used up
    // first.
    float BonusIn(TotalPointRankingEventRoomElement room)
    {
        // Counts keys over all stacks. Two stacks of one key give 2, so the key still counts for
        // the bonus, while a single stack of one gives 1 and the key is left out. For a room
        // without a key the number is 0, and the filter then drops only items numbered 0.
        var isLastKey = bags.Sum(item => item.itemNo == room.key_item_no ? item.itemCount : 0) <= 1;
        // Passes one number per bag entry, so an item in two stacks is passed twice. Without an
        // event the bonus is 0.
        return eventElement?.BonusOf(bags.Select(item => item.itemNo).Where(no => no != room.key_item_no || !isLastKey)) ?? 0;
    }

    void ShowConditions(TotalPointRankingCreateContentView page, TotalPointRankingEventRoomElement room)
    {
        // Worked out anew on each call, because it depends on the room's key.
        var bonusRate = BonusIn(room);
        // Tell adds its cells to the same root, so the cells of the room shown before must be
        // removed first or both sets would appear.
        foreach (var cell in page.conditionRoot.GetAllBelow<TotalPointRankingCell>())
            cell.Object.Destroy();
        page.picture.Show(room.mapNo);
        Tell(GetStringTable(TotalPointRankingEventMakeRoomUI1), $"{TotalPointRankingEventElement.Raise(room.ratePoint + room.subjugationPoint, bonusRate)}");
        // The rate gets a row of its own with an empty title, right under the points it has
        // raised, and no row at all when there is no bonus.
        if (bonusRate > 0)
            Tell("", GetStringTable(TotalPointRankingEventMakeRoomUI2, bonusRate));
        // The constant format prints hours, minutes and seconds, so 90 seconds become 00:01:30.
        Tell(GetStringTable(TotalPointRankingEventMakeRoomUI3), $"{TimeSpan.FromSeconds(room.limitTimeSec):c}");
        Tell(GetStringTable(TotalPointRankingEventMakeRoomUI4), $"{room.suppositionInspection}");
        Tell(GetStringTable(TotalPointRankingEventMakeRoomUI5), $"{eventStatus.stamina}/{eventStatus.stamina_max}");
        if (room.key_item_no > 0)
            Tell(GetStringTable(TotalPointRankingEventMakeRoomUI12), GlobalResources.instance.itemData.Find(room.key_item_no)?.jpName ?? "");

        void Tell(string title, string value) => UIUtil.CreateUI<TotalPointRankingCell>(TotalPointRankingCell.resourcePath, page.conditionRoot).SetText(title, value);
    }

    /// <summary>
    /// Carries isReady through a row of gates. Each gate runs only while it is true and may set it
    /// to false, so a refusal at any point skips the rest and ends before a room is made.
    /// </summary>
    IEnumerator Enter(TotalPointRankingCreateContentView page, TotalPointRankingEventRoomElement room)
    {
        // A room with key number 0 needs no key and passes the first gate at once.
        var isReady = room.key_item_no == 0;
        if (!isReady)
            yield return AskForKey(answer => isReady = answer, room.key_item_no);
        // The known number of turns may be from yesterday. A new day brings new turns, so the server is asked before the player is refused.
        if (isReady && eventStatus.stamina < 1)
            yield return CommonUtilBase.WhileConnecting(LoadStatus());
        // Tests the fresh number. If the old status said 0 and the new one says 3, the player goes
        // on without seeing these dialogs.
        if (isReady && eventStatus.stamina < 1)
        {
            yield return OkDialog.Tell(TotalPointRankingEventMakeRoomUI10, TotalPointRankingEventMakeRoomUI11);
            yield return Refill(answer => isReady = answer);
            // The page may have been closed during the refill, and its cells can be rebuilt only
            // while it exists. They are redrawn because Refill has loaded a new status.
            if (page.Exists())
                ShowConditions(page, room);
        }
        if (isReady)
        {
            // The value is still true from the gates before. It is reset so that closing this
            // question without an answer counts as a no.
            isReady = false;
            yield return PlaceAtStake.Ask(answer => isReady = answer);
        }
        if (!isReady)
            yield break;

        // Stays 0 unless MakeRoom reports a room, so a refused creation and a reply without an own
        // room both end in the same message.
        long uid = 0;
        yield return CommonUtilBase.WhileConnecting(MakeRoom(room, made => uid = made));
        if (uid == 0)
        {
            yield return OkDialog.Tell(DefenseUI33, DefenseUI40);
            yield break;
        }
        yield return OkDialog.Tell(TotalPointRankingEventMakeRoomUI8, TotalPointRankingEventMakeRoomUI9);
        CommonApi.PvpEnterMap(uid);
        // The window is kept for this time after the request to enter, and only then removed.
        yield return new RealSeconds(GameConstants.TravelPatience);
        Object.Destroy();
    }

    static IEnumerator MakeRoom(TotalPointRankingEventRoomElement room, Action<long> dst)
    {
        // Assumes failure, so that a request without an answer does not go on to look for the
        // room.
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonApi.TotalPointRankingEventMakeRoomStart(answer => result = answer, room);
        if (result == ServerApiResult.GAMEAPIRESULT_OK)
            yield return CommonApi.TotalPointRankingEventListRoomStart((own, _) => dst(own), 0);
    }

    // Uses any key that the player has not locked, from the bag or from storage.
    IEnumerator AskForKey(Action<bool> dst, int itemNo)
    {
        var name = GlobalResources.instance.itemData.Find(itemNo)?.jpName ?? "";
        // A locked key does not qualify, even if it is the only one. When no key is found, dst is
        // not called at all, and isReady in Enter keeps its false.
        if (bags.Concat(garages).Any(item => item.itemNo == itemNo && !item.locked))
            yield return YesNoDialog.Create(dst, GetStringTable(TotalPointRankingEventMainUI1), GetStringTable(TechBattleMenuUI33, name));
        else
            yield return OkDialog.Tell(TotalPointRankingEventMakeRoomUI10, CommonDungeonUI3, name);
    }

    IEnumerator Refill(Action<bool> dst)
    {
        UIUtil.Visible(frameWindow.Object, false);
        // The frame is hidden while the refill runs. The finally block shows it again even if this
        // task is disposed halfway, and the check covers a frame that was destroyed meanwhile.
        try
        {
            yield return TotalPointRankingStaminaControl.Run(dst, [.. bags, .. garages], eventStatus);
        }
        finally
        {
            if (frameWindow.Exists())
                UIUtil.Visible(frameWindow.Object, true);
        }
        UIManager.MainUIVisible = false;
        // Enter redraws the number of turns after this method, so the status must be loaded before
        // it returns.
        yield return CommonUtilBase.WhileConnecting(LoadStatus());
    }
}
