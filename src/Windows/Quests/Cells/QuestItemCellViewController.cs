/*
 * Fills the row of a single quest and passes a click on it to onSelectCell. The NPC is stored with
 * the quest because it helps decide whether the quest can be taken, and so how pale the row is.
 */
using System.Globalization;

namespace GELM.Quest;

public sealed class QuestItemCellViewController : QuestCellViewControllerAbstract
{
    public GroupKey groupKey { get; set; }
    public QuestInfo questInfo { get; set; } = null!;
    public NPCElement? npcElement { get; set; }
    public Action<QuestInfo>? onSelectCell { get; set; }

    public void UpdateContent(GroupKey groupKey, QuestInfo questInfo, NPCElement? npcElement)
    {
        this.groupKey = groupKey;
        this.questInfo = questInfo;
        this.npcElement = npcElement;
        UpdateContent();
    }

    public override void UpdateContent()
    {
        var name = questInfo.element.name;
        var isAccepted = questInfo.acceptStatus == AcceptStatus.Accept;
        // Despite its name, progressPercent is a fraction: 0.25 gives "(25%)". A quest that waits
        // for its report shows 100 regardless.
        var percent = questInfo.isWaitReport ? 100 : questInfo.progressPercent * 100;
        contentView.titleText.Value = isAccepted ? string.Create(CultureInfo.InvariantCulture, $"{name} ({percent:0}%)") : name;
        ShowMarks([questInfo], groupKey, showsForceClear: true);
        contentView.isOpen = isAccepted || questInfo.isClear || questInfo.canForceClearWithOrder
            || META.CheckCanAcceptCondition(questInfo, npcElement) == META.QuestCondition.None;
    }

    public override void OnSelectCell() => onSelectCell?.Invoke(questInfo);
}
