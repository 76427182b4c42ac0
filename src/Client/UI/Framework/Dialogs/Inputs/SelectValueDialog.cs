/// <summary>
/// Asks the player to choose one of several values. It returns the index of the value, and whether the player has confirmed.
/// </summary>
public class SelectValueDialog : YesNoDialogBase<(int index, bool isYes)>
{
    [Bound] ToggleGroup _toggleGroup = null!;
    [Bound] Toggle _cellTemplate = null!;
    readonly List<Toggle> _choiceToggles = [];

    public static SelectValueDialog Create(Action<int, bool>? resultAction, string message, IEnumerable<string> values, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, "", message, values, bgType);

    public static SelectValueDialog Create(Action<int, bool>? resultAction, string title, string message, IEnumerable<string> values,
        BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, title, message, values, defaultYesText, defaultNoText, bgType);

    public static SelectValueDialog Create(Action<int, bool>? resultAction, string title, string message, IEnumerable<string> values,
        string yesText, string noText, BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create<SelectValueDialog>("GELM/Dialog/SelectValueDialog", layer, answer => resultAction?.Invoke(answer.index, answer.isYes),
            title, message, yesText, noText, bgType);
        dialog.CreateChoices(values);
        return dialog;
    }

    /// <summary>Index of the chosen value. If no value is chosen, this is the number of values.</summary>
    public int GetSelectIndex() => _choiceToggles.FindIndex(toggle => toggle.IsOn) is >= 0 and var index ? index : _choiceToggles.Count;

    /// <summary>Preselects a value other than the first one.</summary>
    public void Select(int index)
    {
        if (index < 0 || index >= _choiceToggles.Count)
            return;
        _choiceToggles[index].SetSilently(true);
        this.DoNextFrame(() => GelmUtil.ScrollToChil(_toggleGroup.Object.GetAbove<ScrollView>()!, _choiceToggles[index].Object, 0.5f));
    }

    protected override void OnClickYes() => Answer((GetSelectIndex(), true));

    protected override void OnClickNo() => Answer((-1, false));

    void CreateChoices(IEnumerable<string> values)
    {
        foreach (var value in values)
        {
            var toggle = _cellTemplate.AddCopy(_toggleGroup.Object);
            toggle.Object.GetBelow<Text>()!.Value = value;
            _choiceToggles.Add(toggle);
        }
        if (_choiceToggles.Count > 0)
            _choiceToggles[0].IsOn = true;
    }
}
