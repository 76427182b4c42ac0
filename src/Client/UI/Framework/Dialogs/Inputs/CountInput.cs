using System.Globalization;

/// <summary>An input for a number between two limits, with a text field and buttons for less and more.</summary>
public class CountInput : Component
{
    public sealed class OnValueChangedEvent : GameEvent<int>;

    int _nowCount, _maxCount = 99999, _minCount;

    [field: Bound] public RepeatButton downButton { get; } = null!;
    [field: Bound] public RepeatButton upButton { get; } = null!;
    [field: Bound] public InputField? inputField { get; }

    public OnValueChangedEvent onValueChangedEvent { get; } = new();

    /// <summary>Callback that writes the number into the text field after each change.</summary>
    public Action<InputField, int>? inputFieldUpdate { get; set; }

    /// <summary>
    /// Callback that is asked before the minus and plus buttons change the number; if it returns false, the number stays unchanged.
    /// </summary>
    public Func<bool>? onCheckDownButton { get; set; }
    public Func<bool>? onCheckUpButton { get; set; }

    /// <summary>
    /// The chosen number, which is limited to a range. Set the lower limit first, then the upper limit, and this number last.
    /// </summary>
    public int nowCount
    {
        get => _nowCount;
        set
        {
            value = Math.Clamp(value, _minCount, _maxCount);
            if (_nowCount != value)
            {
                _nowCount = value;
                onValueChangedEvent.Raise(value);
            }
            if (inputField.Exists())
                inputFieldUpdate?.Invoke(inputField, _nowCount);
        }
    }

    public int maxCount
    {
        get => _maxCount;
        set
        {
            _maxCount = Math.Max(value, _minCount);
            if (_nowCount > _maxCount)
                nowCount = _maxCount;
        }
    }

    public int minCount
    {
        get => _minCount;
        set
        {
            _minCount = Math.Min(value, _maxCount);
            if (_nowCount < _minCount)
                nowCount = _minCount;
        }
    }

    public void ChangeInputFieldText(InputField field, int value) => field.Text = nowCount.ToString(CultureInfo.InvariantCulture);

    protected override void OnCreate()
    {
        inputFieldUpdate += ChangeInputFieldText;
        nowCount = _nowCount;
        inputField?.OnValueChanged.Add(OnEdit);
        inputField?.OnEndEdit.Add(OnEndEdit);
        downButton.onClick.Add(() => Step(onCheckDownButton, -1));
        upButton.onClick.Add(() => Step(onCheckUpButton, 1));
    }

    // Prices beside the field follow each digit. The text itself is only corrected after the player has finished typing.
    void OnEdit(string text)
    {
        if (!int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var typed) || Math.Clamp(typed, _minCount, _maxCount) is var count && count == _nowCount)
            return;
        _nowCount = count;
        onValueChangedEvent.Raise(count);
    }

    void OnEndEdit(string text) =>
        nowCount = int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var typed) ? typed : nowCount;

    void Step(Func<bool>? check, int step)
    {
        if (check?.Invoke() ?? true)
            nowCount += step;
    }
}
