namespace GELM;

/// <summary>A row with a mark for what is in use. The guild's storeroom and the list of homes have it, too.</summary>
public sealed class MyRoomGarageToggleBar : Component
{
    public const string templatePath = "GELM/MyRoom/MyRoomGarageToggleBar";

    [Bound] SceneObject picture = null!;
    [Bound] AtlasImage icon = null!;

    [field: Bound] public Toggle toggle { get; } = null!;
    [field: Bound] public Image checkImage { get; } = null!;
    [field: Bound] public Text text { get; } = null!;
    [field: Bound] public Text markText { get; } = null!;

    /// <summary>Shows what the row stands for before its name.</summary>
    /// <param name="iconPath">The picture's name among those of items.</param>
    public void ShowPicture(string iconPath) => picture.Active = AtlasResources.inst.SetItemSpriteAtlas(icon, iconPath);

    /// <summary>Shows what a home looks like, larger than any thing.</summary>
    public void ShowHome(int type)
    {
        const float size = 120;
        picture.Active = SpritePackManager.instance.GetSprite(icon, SpritePackManager.AtlasType.Icon, $"home_{type}");
        picture.Get<LayoutElement>()!.PreferredWidth = size;
        icon.Object.Rect.SizeDelta = new(size, size);
    }
}
