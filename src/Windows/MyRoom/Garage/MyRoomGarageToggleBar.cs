namespace GELM;

/// <summary>Row with a mark for furniture in use. The lists of a guild's storeroom and of homes also use it.</summary>
public sealed class MyRoomGarageToggleBar : Component
{
    public const string templatePath = "GELM/MyRoom/MyRoomGarageToggleBar";

    [Bound] SceneObject picture = null!;
    [Bound] AtlasImage icon = null!;

    [field: Bound] public Toggle toggle { get; } = null!;
    [field: Bound] public Image checkImage { get; } = null!;
    [field: Bound] public Text text { get; } = null!;
    [field: Bound] public Text markText { get; } = null!;

    /// <summary>Shows a picture before the name.</summary>
    /// <param name="iconPath">Name of the picture among those of items.</param>
    public void ShowPicture(string iconPath) => picture.Active = AtlasResources.inst.SetItemSpriteAtlas(icon, iconPath);

    /// <summary>Shows the picture of a home, which is larger than those of items.</summary>
    public void ShowHome(int type)
    {
        const float size = 120;
        picture.Active = SpritePackManager.instance.GetSprite(icon, SpritePackManager.AtlasType.Icon, $"home_{type}");
        picture.Get<LayoutElement>()!.PreferredWidth = size;
        icon.Object.Rect.SizeDelta = new(size, size);
    }
}
