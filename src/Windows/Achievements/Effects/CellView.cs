namespace GELM.AchievementEffect;

/// <summary>Row with a name and a value.</summary>
public sealed class CellView : Component
{
    [Bound] Text _labelText = null!, _paramText = null!;

    public void Show(string label, string value)
    {
        _labelText.Value = label;
        _paramText.Value = value;
    }
}
