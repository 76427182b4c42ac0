namespace LocalServer;

/// <summary>
/// Strengths and weaknesses of the elements: water is strong against fire, fire against wind, wind against ground, and ground against
/// water. Light and dark are strong against each other.
/// </summary>
public static class ElementWheel
{
    const float GainOfTheStronger = 0.2f, GainOfALevel = 0.05f, MostGain = 0.3f, LossAgainstItself = 0.1f;

    static readonly Dictionary<ElementType, ElementType> Beats = new()
    {
        [ElementType.Water1] = ElementType.Fire1, [ElementType.Fire1] = ElementType.Wind1, [ElementType.Wind1] = ElementType.Earth1,
        [ElementType.Earth1] = ElementType.Water1, [ElementType.Light1] = ElementType.Dark1, [ElementType.Dark1] = ElementType.Light1,
    };

    /// <summary>Damage factor for an attack with one element against a target with another element.</summary>
    public static float Factor(ElementType blow, ElementType target)
    {
        var kind = (ElementType)CommonUtilBase.GetElementLevel1(blow);
        var other = (ElementType)CommonUtilBase.GetElementLevel1(target);
        return kind == ElementType.Unattributed1 ? 1
            : Beats[kind] == other ? 1 + GainOfTheStronger + Math.Min(GainOfALevel * (CommonUtilBase.GetElementLevel(blow) - 1), MostGain)
            : kind == other ? 1 - LossAgainstItself
            : 1;
    }
}
