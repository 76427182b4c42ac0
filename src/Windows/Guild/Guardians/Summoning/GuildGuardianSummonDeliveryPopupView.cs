/*
 * Shows a row for each item that is still needed, with a count to give. SetData makes the rows and
 * remembers their inputs, and the submit button is on while at least one count is above zero.
 * Confirming passes the chosen amounts to onSubmitButton, and the caller does the sending.
 */
using static GELM.GuildGuardianSummonSelectData;

namespace GELM;

/// <summary>Asks how many of each item the player gives towards summoning a guardian.</summary>
public sealed class GuildGuardianSummonDeliveryPopupView : GuildGuardianPopupView
{
    [Bound] GuildGuardianSummonDeliveryBar _originBar = null!;

    /// <summary>
    /// Pairs each input with its item number, in the order of the rows, for use when the player
    /// confirms.
    /// </summary>
    readonly List<(int itemNo, CountInput input)> rows = [];

    /// <summary>Called with the items and their amounts when the player confirms.</summary>
    public Action<IReadOnlyList<(int itemNo, int count)>>? onSubmitButton { get; set; }

    public static GuildGuardianSummonDeliveryPopupView Create(List<DeliveredItemInfo> needs)
    {
        var popup = Create<GuildGuardianSummonDeliveryPopupView>(nameof(GuildGuardianSummonDeliveryPopupView));
        popup.SetData(needs);
        return popup;
    }

    public void SetData(List<DeliveredItemInfo> needs)
    {
        foreach (var need in needs)
        {
            var bar = _originBar.AddCopy();
            bar.SetData(need);
            bar.countInput.onValueChangedEvent.Add(_ => ShowButton());
            rows.Add((need.itemElement.itemNo, bar.countInput));
        }
        // Needed for the start, when no count has changed yet. With no rows at all the button is
        // off too.
        ShowButton();
    }

    /// <summary>
    /// On an empty list the default tuple has a null input, so the submit button is selected.
    /// </summary>
    public override void SelectFirstObject() => (rows.FirstOrDefault().input?.upButton ?? (Selectable)submitButton).Select();

    protected override void OnCreate()
    {
        base.OnCreate();
        // Items with a count of 0 are left out, so the receiver gets only amounts above zero.
        submitButton.OnClick.Add(() => onSubmitButton?.Invoke([.. rows.Select(row => (row.itemNo, row.input.nowCount)).Where(row => row.nowCount > 0)]));
    }

    void ShowButton() => submitButton.Interactable = rows.Exists(row => row.input.nowCount > 0);
}

/// <summary>
/// A row of the delivery popup, which shows how the stock and the need shrink as the count rises.
/// </summary>
public sealed class GuildGuardianSummonDeliveryBar : Component
{
    [Bound] ItemCell _itemCell = null!;
    [Bound] Text _haveCountValueText = null!;
    [Bound] Text _needCountValueText = null!;

    [field: Bound] public CountInput countInput { get; } = null!;

    public void SetData(DeliveredItemInfo need)
    {
        _itemCell.SetInfo(new(need.itemElement, 0));
        _itemCell.Button.Interactable = false;
        countInput.minCount = 0;
        // The smaller number is the limit, so neither text falls below zero: with 30 in stock and
        // 12 needed, at most 12 can be given, which leaves 18 and 0.
        countInput.maxCount = Math.Min(need.haveCount, need.restCount);
        countInput.nowCount = 0;
        countInput.onValueChangedEvent.Add(Show);
        // Fills the texts for the start, as the handler was added after the count was reset.
        Show(0);

        void Show(int count)
        {
            _haveCountValueText.Value = $"{need.haveCount - count:#,0}";
            _needCountValueText.Value = $"{need.restCount - count:#,0}";
        }
    }
}
