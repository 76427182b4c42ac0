/*
 * Runs the room search behind the search page. Each change of a filter, and the update button,
 * calls RoomInfoUpdate, which drops the old cells and starts Load; that fetches the rooms with
 * their details, filters them and shows a cell for each. Meanwhile the window calls Update every
 * frame, which advances the timers and starts Refresh about every five seconds. StartContent has
 * to come first, since the other steps rely on _contentView.
 */
using System.Collections;
using static PvEntryUtility;
using static StringTable.TableData;

/// <summary>Searches for rooms, and keeps the listed ones up to date.</summary>
public sealed class PvRoomSearchWindowPage(PvRoomSearchWindowController _frameWindow)
{
    const float RELOAD_INTERVAL = 5;

    /// <summary>
    /// The labels of the drop-down are made from this array, so its order has to match the indices
    /// that FilterIndex returns.
    /// </summary>
    readonly RoomCategory[] _categories = GetActiveRoomCategory();
    readonly List<PvRoomCell> _cells = [];
    PvRoomSearchContentView? _contentView;
    TaskHandle? load;
    float _reloadInterval;
    bool _loading;

    static ConstData Constants => GlobalResources.instance.constData;

    RoomCategory category => _categories.ElementAtOrDefault(_contentView!.FilterIndex);

    public void StartContent(PvRoomSearchContentView view)
    {
        _contentView = view;
        view.SettingFilter(RoomInfoUpdate, ConvertToRoomCategories(_categories));
        view.OnClickUpdateButton(RoomInfoUpdate, StringTable.GetStringTable(PvRoomSearchUI6));
        view.SettingLimitLevel(RoomInfoUpdate, PvRuleElement.DEFAULT_LOW_LIMIT_LEVEL, Constants.maxLimitPlayerLevel);
        RoomInfoUpdate();
    }

    public void Reset()
    {
        // The search is stopped first, so that it cannot add cells after the list has been
        // cleared.
        load?.Stop();
        _cells.Clear();
        if (_contentView.Exists())
            _contentView.ClearRoomCell();
    }

    public void Update()
    {
        foreach (var cell in _cells)
            cell.UpdateTimer();
        _reloadInterval += (float)Clock.Delta;
        if (_reloadInterval < RELOAD_INTERVAL)
            return;
        // The interval starts again even if the refresh is skipped, so the next attempt follows
        // five seconds later and not in the next frame.
        _reloadInterval = 0;
        // No refresh starts before the first search has ended or while another refresh is running,
        // as both change _cells.
        if (!_loading && load is { IsDone: true })
            _frameWindow.StartTask(Refresh());
    }

    // Starts a new search and stops the former one.
    void RoomInfoUpdate()
    {
        Reset();
        load = _frameWindow.StartTask(Load());
    }

    IEnumerator Load()
    {
        var found = new List<FullRoomInfo>();
        yield return CommonUtilBase.WhileConnecting(Fetch(found));
        var min = _contentView!.LimitMin;
        // A maximum below the minimum is raised to it: 20 to 10 is searched as 20 to 20.
        var max = Math.Max(_contentView.LimitMin, _contentView.LimitMax);
        // False sorts before true, so rooms without a password come first. The sort is stable and
        // otherwise keeps the order of the server's list.
        foreach (var room in found
            .Where(room => IsAlive(room.roomInfo, room.detailInfo) && CheckRule(category, room.roomInfo) && CheckRoomLevelRange(room.detailInfo, min, max))
            .OrderBy(room => room.roomInfo.has_password))
            Show(room);
    }

    IEnumerator Fetch(List<FullRoomInfo> found)
    {
        var isAutoNpc = IsAutoRoomNpc(PvRoomNpcContext.globalParam.npcElement);
        // A constant below 1 allows automatic rooms on every channel. With 3, a player on channel
        // 1 does not see them.
        var isWrongChannel = Constants.autoCreatePvpDispCh >= 1 && Constants.autoCreatePvpDispCh != NetManager.inst.channelNo;
        List<PvpRoomInfo> rooms = [];
        yield return GetRoomList(list => rooms = list, category);
        foreach (var room in rooms)
        {
            PvpRoomDetailInfo? answer = null;
            // Details are requested one room at a time. A room without an answer, or one that
            // fails CheckLocale, is left out.
            yield return CommonApi.PvpGetRoomDetailStart(detail => answer = detail, room.room_uid);
            if (answer is not { } info || !CheckLocale(info))
                continue;
            var isAuto = info.autoMakePvPRoomID > 0;
            // With the split enabled, a room is kept only if its kind matches the NPC: automatic
            // rooms for the automatic NPC, player-made rooms for the others.
            if (!(Constants.enableAutoCreateSplit && isAuto != isAutoNpc) && !(isAuto && isWrongChannel))
                found.Add(new(room, info));
        }
    }

    // Updates the listed rooms. New rooms only appear with the next search.
    IEnumerator Refresh()
    {
        _loading = true;
        try
        {
            List<PvpRoomInfo> rooms = [];
            yield return GetRoomList(list => rooms = list, category);
            foreach (var cell in _cells.ToArray())
            {
                var news = rooms.Find(room => room.room_uid == cell.Info.roomInfo.room_uid);
                // Find returns a default value with room_uid 0 when the room is no longer listed,
                // and its cell is then removed.
                if (news.room_uid != 0 && IsAlive(news, cell.Info.detailInfo))
                {
                    // Only the room info is replaced; the details stay as they were when the
                    // search loaded them.
                    cell.Info.roomInfo = news;
                    cell.UpdateRule();
                    continue;
                }
                _cells.Remove(cell);
                _contentView!.ReturnCell(cell);
            }
        }
        finally
        {
            // Also runs when a step throws, since a flag that stays true would block all later
            // refreshes.
            _loading = false;
        }
    }

    void Show(FullRoomInfo room)
    {
        var cell = _contentView!.CreateRoomCell();
        cell.Info = room;
        cell.onClick.Add(chosen => PvRoomDetailWindowController.Create(chosen.Info.roomInfo.room_uid, _frameWindow.equipListResponse,
            _frameWindow.inventoryInfoList, _frameWindow.frameWindowNavigation));
        _cells.Add(cell);
    }

    /// <summary>
    /// Rooms that the server opens automatically stay listed even with nobody inside.
    /// </summary>
    static bool IsAlive(PvpRoomInfo room, PvpRoomDetailInfo detail) => room.current_join > 0 || detail.autoMakePvPRoomID > 0;
}
