namespace GELM.AchievementEffect;

/// <summary>A line with a name and a number.</summary>
public sealed class CellView : Component
{
    [Bound] Text _labelText = null!, _paramText = null!;

    public void Show(string label, string value)
    {
        _labelText.Value = label;
        _paramText.Value = value;
    }
}
