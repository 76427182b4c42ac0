namespace GELM.Quest;

/// <summary>Mark for a reward on the bar that shows the number of finished quests.</summary>
public sealed class QuestQuotaCell : Component
{
    [Bound] Image _nonReceiveMarkGraphic = null!, _receiveMarkGraphic = null!, _nonClearGraphic = null!, _clearGraphic = null!;
    [Bound] Tween _nonReceiveMarkTween = null!;
    [Bound] SceneObject _waitingMark = null!;
    [Bound] Text _countText = null!;

    public AchieveQuotaElement quotaElement { get; private set; } = null!;
    [field: Bound] public Button button { get; } = null!;

    public void UpdateContent(AchieveQuotaElement quotaElement, bool isClear, bool isGained)
    {
        this.quotaElement = quotaElement;
        _clearGraphic.Enabled = isClear;
        _nonClearGraphic.Enabled = !isClear;
        _receiveMarkGraphic.Enabled = isGained;
        _nonReceiveMarkGraphic.Enabled = !isGained;
        _nonReceiveMarkTween.Enabled = isClear;
        _waitingMark.Active = isClear && !isGained;
        _nonReceiveMarkGraphic.Color = isClear ? Color.White : new(0.5f, 0.5f, 0.5f);
        _countText.Value = $"{quotaElement.clearCount}";
    }
}
