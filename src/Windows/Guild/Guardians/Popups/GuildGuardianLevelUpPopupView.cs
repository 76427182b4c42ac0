/*
 * Lets the player pick a number of levels and recalculates the target level, the price and the
 * submit button at each change. The caller sets onSubmitButton after Create, which works because
 * it is read only at the click.
 */
namespace GELM;

/// <summary>Asks by how many levels to raise a guardian, and shows the price in guild points.</summary>
public sealed class GuildGuardianLevelUpPopupView : GuildGuardianPopupView
{
    [Bound] Text _currentLevelValueText = null!;
    [Bound] CountInput _countInput = null!;
    [Bound] Text _featureLevelValueText = null!;
    [Bound] Text _haveGPValueText = null!;
    [Bound] Text _needGPValueText = null!;

    /// <summary>Called with the number of levels when the player confirms.</summary>
    public Action<int>? onSubmitButton { get; set; }

    public static GuildGuardianLevelUpPopupView Create(GuildGuardianBreedingData guardian, long gp)
    {
        var popup = Create<GuildGuardianLevelUpPopupView>(nameof(GuildGuardianLevelUpPopupView));
        popup.SetData(guardian, gp);
        return popup;
    }

    public void SetData(GuildGuardianBreedingData guardian, long gp)
    {
        var level = guardian.currentLevelsElement.level;
        _currentLevelValueText.Value = $"{level}";
        _haveGPValueText.Value = $"{gp:#,0}";
        _countInput.minCount = 0;
        // At the highest level the list is empty, so the count cannot leave 0 and the button stays
        // off.
        _countInput.maxCount = guardian.nextLevelsElementList.Count;
        _countInput.nowCount = 0;
        _countInput.onValueChangedEvent.Add(Show);
        // Called by hand, because the handler was added after the count was set.
        Show(0);

        // From level 3 a count of 2 shows 5 in green. If that costs 500 and the guild has 400, the
        // price is marked and the button is off.
        void Show(int count)
        {
            var need = guardian.GetNeedGP(count);
            _featureLevelValueText.Value = count == 0 ? $"{level}" : $"<color=#00ff00>{level + count}</color>";
            _needGPValueText.Value = NeedText.Mark($"{need:#,0}", gp >= need);
            submitButton.Interactable = count > 0 && gp >= need;
        }
    }

    public override void SelectFirstObject() => _countInput.upButton.Select();

    protected override void OnCreate()
    {
        base.OnCreate();
        submitButton.OnClick.Add(() => onSubmitButton?.Invoke(_countInput.nowCount));
    }
}
