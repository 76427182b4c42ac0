using System.Globalization;

/// <summary>An input for a range of numbers. The second number is never below the first.</summary>
public class RangeInputField : Component
{
    [Bound] InputField _minInput = null!;
    [Bound] InputField _maxInput = null!;
    int _limitMin, _limitMax;

    public Action? OnEditEnd { get; set; }

    public int Min => Read(_minInput, _limitMin);
    public int Max => Read(_maxInput, _limitMax);

    public void SetRange(int min, int max)
    {
        _limitMin = min;
        _limitMax = max;
        Write(_minInput, min);
        Write(_maxInput, max);
    }

    public int Fit(int value) => Math.Min(Math.Max(value, _limitMin), _limitMax);

    protected override void OnCreate()
    {
        _minInput.OnEndEdit.Add(OnEditEndMin);
        _maxInput.OnEndEdit.Add(OnEditEndMax);
    }

    void OnEditEndMin(string text)
    {
        Write(_minInput, Fit(Min));
        if (Max < Min)
            Write(_maxInput, Min);
        OnEditEnd?.Invoke();
    }

    void OnEditEndMax(string text)
    {
        Write(_maxInput, Fit(Max));
        if (Min > Max)
            Write(_minInput, Max);
        OnEditEnd?.Invoke();
    }

    static int Read(InputField field, int otherwise) =>
        int.TryParse(field.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : otherwise;

    static void Write(InputField field, int number) => field.Text = number.ToString(CultureInfo.InvariantCulture);
}
