using SystemExtension.GameNumber;

namespace GELM.Quest;

/// <summary>Progress bar for completed quests or achievements in a group, with a reward at each milestone.</summary>
public sealed class QuestQuotaView : Component
{
    [Bound] Text _title = null!, _currentClearText = null!;
    [Bound] SceneObject _quotaBaseArea = null!;
    [Bound] Image _progressGaugeImage = null!;
    [Bound] QuestQuotaCell _quotaCell = null!;
    [Bound] StringTable.TableData _titleKey = StringTable.TableData.IntegrateQuestLabel18;

    readonly List<QuestQuotaCell> quotaCellList = [];
    QuestQuotaInfo? groupQuotaInfo;

    public GameEvent<QuestQuotaInfo, AchieveQuotaElement> onSelectRewardDetailEvent { get; } = new();

    public void UpdateContent(QuestQuotaInfo groupQuotaInfo)
    {
        quotaCellList.ForEach(cell => cell.Object.Destroy());
        quotaCellList.Clear();
        this.groupQuotaInfo = groupQuotaInfo;
        _currentClearText.Value = groupQuotaInfo.clearCount.DigitText();
        _progressGaugeImage.FillAmount = PartOfAll(groupQuotaInfo.clearCount);
        foreach (var progress in groupQuotaInfo.progressInfoList)
        {
            var cell = _quotaCell.AddCopy(_quotaBaseArea);
            cell.UpdateContent(progress.quotaElement, progress.isClear, progress.isGained);
            cell.button.OnClick.Add(() => onSelectRewardDetailEvent.Raise(groupQuotaInfo, progress.quotaElement));
            // The marks are anchored to shares of the width, so that they keep their positions when the size changes.
            var place = new Vector2(PartOfAll(progress.quotaElement.clearCount), 0.5f);
            cell.Object.Rect!.AnchorMin = place;
            cell.Object.Rect.AnchorMax = place;
            quotaCellList.Add(cell);
        }
    }

    protected override void OnCreate()
    {
        _title.Value = StringTable.GetStringTable(_titleKey);
        _quotaCell.Object.Active = false;
    }

    float PartOfAll(int count) => groupQuotaInfo is { maxClearCount: > 0 and var most } ? Math.Clamp((float)count / most, 0, 1) : 0;
}
