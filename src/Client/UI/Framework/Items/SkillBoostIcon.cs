/// <summary>A mark in the colour of an element, drawn over the icon of a skill or an item.</summary>
public class SkillBoostIcon : Component
{
    /// <summary>
    /// The order must match ElementColors, because the numeric value is used as its index.
    /// </summary>
    public enum ElementType { Normal, Fire, Water, Wind, Earth, Light, Dark, SkillBoost }

    public static readonly Color32[] ElementColors =
    [
        new(110, 255, 237, 255), new(255, 0, 0, 255), new(0, 0, 255, 255), new(0, 255, 0, 255),
        new(255, 110, 0, 255), new(255, 255, 255, 255), new(170, 0, 255, 255), new(255, 50, 100, 255),
    ];

    [Bound] Graphic[] _graphics = [];

    public Graphic[] graphics => _graphics;

    /// <summary>
    /// Fire has the value 1, for example, and so gets the second colour, (255, 0, 0, 255). A value
    /// without an entry in the table throws before any icon is created.
    /// </summary>
    public static SkillBoostIcon Create(SceneObject parent, ElementType colorType, bool fitParent) =>
        Create(parent, ElementColors[(int)colorType], fitParent);

    public static SkillBoostIcon Create(SceneObject parent, Color color, bool fitParent)
    {
        var icon = UIUtil.CreateUI<SkillBoostIcon>("GELM/Common/SkillBoostIcon", parent);
        icon.SetColor(color);
        if (fitParent)
            icon.Object.Rect.Fill();
        return icon;
    }

    /// <summary>
    /// Replaces the whole colour of each bound graphic, including its alpha, so differences between
    /// the graphics are lost.
    /// </summary>
    public void SetColor(Color color)
    {
        foreach (var graphic in _graphics)
            graphic.Color = color;
    }
}
