using static StringTable.TableData;

namespace GELM.Quest;

/// <summary>Row for a quest room that can still be joined. It disappears when the time for joining is over.</summary>
public sealed class QuestRoomCellViewController : QuestCellViewControllerAbstract
{
    const int Hurry = 10;

    readonly Stopwatch stopwatch = new();
    long lastUpdateMsec = -1000;

    public QuestRoomInfo roomInfo { get; set; }
    public Action<QuestRoomInfo>? onSelectCell { get; set; }

    public void UpdateContent(QuestRoomInfo roomInfo)
    {
        this.roomInfo = roomInfo;
        UpdateContent();
    }

    public override void UpdateContent()
    {
        var (quest, room) = roomInfo;
        contentView.titleText.Value = $"{Small($"{StringTable.GetStringTable(IntegrateQuestLabel9)}: {Markup.Escape(room.comment ?? "")}")}\n{quest.element.name}";
        Show(contentView.restTimeText, true);
        // Updates the time at once, because the row may have shown another room before.
        lastUpdateMsec = -1000;
        stopwatch.Restart();
        UpdateWaitTime();
    }

    public override void OnSelectCell() => onSelectCell?.Invoke(roomInfo);

    protected override void OnUpdate() => UpdateWaitTime();

    void UpdateWaitTime()
    {
        if (!stopwatch.IsRunning || stopwatch.ElapsedMilliseconds - lastUpdateMsec < 1000)
            return;
        lastUpdateMsec = stopwatch.ElapsedMilliseconds;
        // The remaining time is calculated from the moment of the server's answer, which may be old when the row is filled again.
        var room = roomInfo.roomDetailInfo;
        var rest = Math.Max(0, (int)Math.Ceiling(room.waitTime_sec - (Clock.Real - room.initTime)));
        Object.Active = rest > 0;
        contentView.restTimeText?.Value = $@"{META.waitTimeLabel}:<color={(rest <= Hurry ? "yellow" : "white")}>{TimeSpan.FromSeconds(rest):mm\:ss}</color>";
    }
}
