/*
 * Fills a row with the details of a room and counts down its waiting time. UpdateContent sets all
 * parts once, then OnUpdate only refreshes the time. At zero the row destroys itself, and the list
 * that holds it has to allow for that.
 */
using System.Globalization;
using static StringTable.TableData;

namespace GELM.Dungeon;

// Shows a waiting room of another player. The row disappears when the room begins.
public partial class RoomListCell
{
    const double Hurry = 10;

    /// <summary>
    /// The seconds shown last. It starts below zero, so that a first value of 0 is not taken for
    /// unchanged.
    /// </summary>
    double lastSeconds = -1;

    public PvpRoomDetailInfo roomDetailInfo { get; private set; }

    public void UpdateContent(DungeonElement dungeonElement, PvpRoomDetailInfo roomDetailInfo)
    {
        this.roomDetailInfo = roomDetailInfo;
        ShowDungeon(dungeonElement, dungeonElement.joinCost);
        ShowLimits((roomDetailInfo.limit_lv_min, roomDetailInfo.limit_lv_max), (roomDetailInfo.combatPowerMin, roomDetailInfo.combatPowerMax));

        var members = roomDetailInfo.playerInfoS ?? [];
        var creator = roomDetailInfo.createPlayerNo;
        var name = Array.Find(members, member => member.character_no == creator).name;
        // Hides the line when no name is found for the creator.
        _creatorName.Object.Active = name is not null;
        _creatorName.Value = $"{StringTable.GetStringTable(RescueBoardUI5)}: {Markup.Escape(name ?? "")}";

        var recruit = META.ParseRoomComment(roomDetailInfo.comment);
        Show(_joinNumCell, IntegrateRoomConditionLabel15, $"{members.Length}/{roomDetailInfo.maximum_join}");
        Show(_recruitTypeCell, IntegrateRoomConditionLabel17, META.GetRecruitStyle(dungeonElement, recruit.recruitStyle).name);
        Show(_replayCountCell, IntegrateRoomConditionLabel16, recruit.replayCount.ToString(CultureInfo.InvariantCulture));
        // Comes after Show and hides the count unless the room repeats automatically more than
        // once.
        _replayCountCell.Object.Active = recruit is { isAuto: true, replayCount: > 1 };
        _isPassCodeCell.Active = roomDetailInfo.password is { Length: > 0 };
        UpdateWaitTime();
    }

    protected override void OnUpdate()
    {
        // Rows for opening a room have no room id, so they must not count down and vanish.
        if (roomDetailInfo.room_uid > 0)
            UpdateWaitTime();
    }

    void UpdateWaitTime()
    {
        // The waiting time was valid at initTime, so the time since then is taken off. With 60
        // seconds and 12.3 elapsed, 47.7 is rounded up to 48, and 0 appears only when the time is
        // really over.
        var seconds = Math.Ceiling(roomDetailInfo.waitTime_sec - (Clock.Real - roomDetailInfo.initTime));
        if (seconds == lastSeconds)
            return;
        lastSeconds = seconds;
        _waitTime.Value = $"{StringTable.GetStringTable(IntegrateRoomConditionLabel14)}: <color={(seconds <= Hurry ? "yellow" : "white")}>{META.SecTimeText_mmss(seconds)}</color>";
        if (seconds <= 0)
            Object.Destroy();
    }

    static void Show(LabelTextPair cell, StringTable.TableData label, string text) => cell.SetText($"{StringTable.GetStringTable(label)}:", text);
}
