/// <summary>Switches forwards and backwards between the tips for a level.</summary>
public sealed class TipsSelecter
{
    TipsElement[] _tips = [];
    int _index;

    public void SetElements(int player_level)
    {
        _tips = GlobalResources.instance.tipsData.FindAll(player_level);
        // Continue after the latest tip, so that players do not see the same one twice in a row.
        _index = Array.IndexOf(_tips, GlobalResources.instance.tipsData.LastShown) is >= 0 and var last ? last : GameRandom.Range(0, _tips.Length);
    }

    public TipsElement? Next() => Move(1);
    public TipsElement? Prev() => Move(-1);
    public TipsElement? GetNext() => At(1);
    public TipsElement? GetPrev() => At(-1);

    TipsElement? Move(int step)
    {
        var tip = At(step);
        if (tip is not null)
        {
            _index = Beside(step);
            GlobalResources.instance.tipsData.LastShown = tip;
        }
        return tip;
    }

    TipsElement? At(int step) => _tips.Length == 0 ? null : _tips[Beside(step)];

    int Beside(int step) => (_index + step + _tips.Length) % _tips.Length;
}
