public partial class ItemIcon
{
    static readonly Color dark = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// Stores the colour in astraColor as well as on the sprite, because SetNormalColor restores
    /// from that field and SetDarkColor blends from it.
    /// </summary>
    public void SetAstraElementColor(ItemElement item) => astraBGSprite.Color = astraColor = CommonUtilBase.GetAstraElementColor(item);

    public void NormalState() => itemSprite.Enabled = frameSprite.Enabled = astraBGSprite.Enabled = true;

    /// <summary>
    /// SetNonItemIcon already disables the background, so afterwards all three sprites are off
    /// while the object itself stays active.
    /// </summary>
    public void NonItemState()
    {
        SetNonItemIcon();
        itemSprite.Enabled = frameSprite.Enabled = false;
    }

    public void SetIconEnable(bool isEnable) => Object.Active = isEnable;

    public void SetColor(Color color)
    {
        itemSprite.Color = frameSprite.Color = color;
        // Brings the frame back after NonItemState, while the item sprite stays disabled.
        frameSprite.Enabled = true;
    }

    public void SetNormalColor()
    {
        SetColor(Color.White);
        astraBGSprite.Color = astraColor;
    }

    /// <summary>For what cannot be taken.</summary>
    public void SetDarkColor()
    {
        SetColor(dark);
        astraBGSprite.Color = Color.Lerp(astraColor, dark, 0.5f);
    }
}
