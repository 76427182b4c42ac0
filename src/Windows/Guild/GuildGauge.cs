namespace GELM;

/// <summary>A bar that shows an amount or a progress.</summary>
public sealed class GuildGauge : Component
{
    [Bound] Image _fill = null!;
    [Bound] Text _value = null!;

    public void Show(double share, string text = "")
    {
        _fill.FillAmount = (float)share;
        _value.Value = text;
    }
}
