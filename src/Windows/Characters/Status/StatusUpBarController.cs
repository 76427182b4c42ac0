/*
 * Writes a StatusUpBarData into the texts and buttons of its row, and passes clicks and typed
 * numbers on to the callbacks. It changes no numbers of the plan itself: whoever sets the
 * callbacks has to do that and call SetData again before the row shows the result. OnCreate looks
 * up the view, so SetData and ChangeDisp work only after it.
 */
using System.Globalization;

/// <summary>Shows one stat of the plan for spending points, and reports the player's changes to it.</summary>
public sealed class StatusUpBarController : Component
{
    static readonly Color RaisedColor = Color.Rgb(0x7FD1C7), LoweredColor = Color.Rgb(0xFF9A8C);

    public StatusUpBar view = null!;
    /// <summary>
    /// Looked up at the moment of the input, so they may be set after OnCreate; while one is null,
    /// its input is ignored.
    /// </summary>
    public Action? onPlusButton, onMinusButton;
    public Action<string>? onInputEnd;

    public void SetData(StatusUpBarData data)
    {
        view.statusNameText.Value = data.name;
        view.descriptionText.Value = data.description;
        view.hintText.Value = data.description.Split('\n')[0];
        view.statusValueText.Value = $"{data.originPoint}";
        view.revisionValueText.Value = $"{(data.revisionPoint < 0 ? "-" : "+")}{Math.Abs(data.revisionPoint)}";
        view.statusPointText.TextDisplay!.Color = GetAllocationColor(data.allocationPoint);
        // Set silently, so that this is not reported through onInputEnd as if the player had typed
        // it.
        view.statusPointText.SetSilently(data.allocationPoint.ToString(CultureInfo.InvariantCulture));
        view.plusButton.Interactable = data.isPushPlus;
        view.minusButton.Interactable = data.isPushMinus;
        view.costText.Object.Active = data is { isEnableStatusPointCost: true, costPoint: > 0 };
        view.costText.Value = $"{StringTable.GetStringTable(StringTable.TableData.StatusMainUI59)}: {data.costPoint}";
    }

    /// <summary>Shows either the description of the stat, or its value with the buttons.</summary>
    public void ChangeDisp(bool isDescription)
    {
        view.descriptionText.Object.Active = isDescription;
        view.statusValueText.Enabled = !isDescription;
        view.revisionValueText.Enabled = !isDescription;
        // SetData switches the object of this text, and this method only its Enabled, so neither
        // undoes the other: a cost of 0 stays hidden when the numbers return.
        view.costText.Enabled = !isDescription;
        view.statusPointText.Enabled = !isDescription;
        view.hintText.Object.Active = !isDescription;
        view.statusPointText.Object.Active = !isDescription;
        view.minusButton.Object.Active = !isDescription;
        view.plusButton.Object.Active = !isDescription;
    }

    public static Color GetAllocationColor(int allocationPoint) => allocationPoint switch
    {
        > 0 => RaisedColor,
        < 0 => LoweredColor,
        _ => Color.White,
    };

    protected override void OnCreate()
    {
        view = Object.Get<StatusUpBar>()!;
        view.plusButton.onClick.Add(() => onPlusButton?.Invoke());
        view.minusButton.onClick.Add(() => onMinusButton?.Invoke());
        view.statusPointText.OnEndEdit.Add(text => onInputEnd?.Invoke(text));
    }
}
