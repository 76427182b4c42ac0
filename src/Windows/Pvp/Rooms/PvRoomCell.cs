/*
 * Shows one room in a list and counts its time down locally from the moment the room was assigned.
 * Setting Info draws the whole row; later calls of UpdateTimer need no new data. Info must be set
 * before UpdateRule or UpdateTimer, as both read it.
 */
using static PvEntryUtility;

/// <summary>A row with a room, and the time until its battle begins or ends.</summary>
public sealed class PvRoomCell : ButtonControlBase<PvRoomCell>
{
    [Bound] Text _titleText = null!, _ruleText = null!, _timerText = null!;
    [Bound] Image _lockIcon = null!;
    [Bound] PlacePicture _picture = null!;
    double _lastUpdateTime;
    /// <summary>
    /// Starts below any time that is shown, so the first update is not skipped.
    /// </summary>
    int ViewTime = -1;

    public FullRoomInfo Info
    {
        get;
        set
        {
            field = value;
            _lastUpdateTime = Clock.Real;
            _picture.Show(value.detailInfo.map_no);
            _lockIcon.Object.Active = value.roomInfo.has_password;
            _titleText.Value = GetString_RoomName(value.detailInfo);
            UpdateRule();
            UpdateTimer();
        }
    } = null!;

    public static PvRoomCell Create(SceneObject parent) => UIUtil.CreateUI<PvRoomCell>("GELM/PvP/PvRoomCell", parent);

    public void UpdateRule() => _ruleText.Value =
        $"{StringTable.GetStringTable(StringTable.TableData.PvRoomDetailUI41)}:{GetRuleName(Info.detailInfo)}\n{GetString_RoomJoinMember(Info.roomInfo)}";

    public void UpdateTimer()
    {
        // Falls below zero once the battle has begun: a wait of 30 after 40 seconds gives -10, so
        // a battle of 600 seconds has 590 left.
        var wait = Info.detailInfo.waitTime_sec - (int)(Clock.Real - _lastUpdateTime);
        var time = wait > 0 ? wait : Info.detailInfo.duration_sec + wait;
        if (time < 0 || time == ViewTime)
            return;
        ViewTime = time;
        _timerText.Value = GetString_RoomTimer(time, wait > 0);
    }
}
