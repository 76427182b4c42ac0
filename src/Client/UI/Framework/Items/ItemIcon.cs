/*
 * Draws an icon from three layers: a background, the item sprite and a frame. The setters for
 * items, pets, gestures and skills take the same path: NormalState enables the layers, then the
 * sprite is chosen, SetAstra decides whether the background stays, and the frame comes last. The
 * fixed icons skip NormalState and only switch the background off. Tinting is separate from
 * content: SetDarkColor and SetNormalColor both start from the stored astraColor, so they can be
 * called repeatedly in any order.
 */
using static InventoryListResponsePacket;

/// <summary>The square icon of an item, a pet, a gesture or a skill.</summary>
public class ItemIcon : Component
{
    const string NoItemSprite = "skill";

    static readonly Color Dark = new(0.5f, 0.5f, 0.5f);

    [Bound] AtlasImage astraBGSprite = null!;

    // Background colour for the item's element. It is stored so that it can be restored after the icon was darkened.
    Color astraColor = Color.White;

    [field: Bound] public AtlasImage itemSprite { get; } = null!;
    [field: Bound] public AtlasImage frameSprite { get; } = null!;
    public SceneObject itemSpriteObj => itemSprite.Object;

    public static ItemIcon Create(SceneObject parent) => UIUtil.CreateUI<ItemIcon>("GELM/Common/ItemIcon", parent);

    public void SetItemInfo(ItemElement item)
    {
        // Must run before SetAstra, since it enables the background that SetAstra(null) then turns
        // off. It changes no colours, so a darkened icon needs SetNormalColor to become bright
        // again.
        NormalState();
        SetIcon(item.iconPath);
        SetAstra(item.isAstra ? item : null);
        SetFrame(item.isAvatar);
    }

    /// <summary>Shows an item that a player owns. The frame has the colour of the element that was added to the item.</summary>
    public void SetItemInfo(Bag bag)
    {
        if (bag.itemElement is not { } item)
        {
            SetNonItemIcon();
            return;
        }
        SetItemInfo(item);
        // Must follow SetItemInfo(item), because it replaces the avatar or plain frame chosen
        // there.
        SetFrame(CommonUtilBase.GetElementTypeByBuffItem(bag.element));
    }

    public void SetPetIcon(PetsElement pet)
    {
        NormalState();
        SetIcon(pet.icon_path);
        SetAstra(null);
        SetFrame(isAvatar: false);
    }

    public void SetEmotionIcon(EmotionElement emotion)
    {
        NormalState();
        AtlasResources.inst.SetEmotionSpriteAtlas(itemSprite, emotion.iconPath);
        SetAstra(null);
        SetFrame(isAvatar: false);
    }

    public void SetSkillIcon(SkillItemElement skill)
    {
        NormalState();
        AtlasResources.inst.SetSkillSpriteAtlas(itemSprite, skill.icon_texture_name);
        SetAstra(null);
        // Unlike the frames for items, pets and gestures, this one is looked up by name in the
        // Common sprite pack.
        SetFrameSprite(skill.FrameNameNullOrEmpty);
    }

    public void SetIcon(string iconPath) => AtlasResources.inst.SetItemSpriteAtlas(itemSprite, iconPath);

    public void SetIcon(SpriteAtlas atlas, string iconPath)
    {
        itemSprite.atlas = atlas;
        itemSprite.spriteName = iconPath;
    }

    public void SetFrame(bool isAvatar) =>
        AtlasResources.inst.SetItemSpriteAtlas(frameSprite, isAvatar ? GameConstants.ICON_FRAME_AVATAR : GameConstants.ICON_FRAME_ITEM);

    /// <summary>
    /// Uses the element's level 1 value as an index into the frame names. An index outside the list
    /// gives null, and the plain item frame is used instead.
    /// </summary>
    public void SetFrame(ElementType elementType) =>
        SetFrameSprite(GameConstants.ICON_FRAME_ELEMENTS.ElementAtOrDefault(CommonUtilBase.GetElementLevel1(elementType)) ?? GameConstants.ICON_FRAME_ITEM);

    public void SetNonItemIcon() => SetFixedIcon(NoItemSprite, isAvatar: false);

    public void SetMagicStone() => SetFixedIcon("magicstone_b", isAvatar: false);

    public void SetGachaTicket() => SetFixedIcon("gacha_ticket", isAvatar: false);

    void SetFixedIcon(string spriteName, bool isAvatar)
    {
        SetIcon(spriteName);
        SetFrame(isAvatar);
        astraBGSprite.Enabled = false;
    }

    void SetFrameSprite(string spriteName) =>
        SpritePackManager.instance.GetSprite(frameSprite, SpritePackManager.AtlasType.Common, spriteName);

    void SetAstra(ItemElement? item)
    {
        // Reset first, so that an icon reused for something without an element does not keep the
        // previous item's colour for later tinting.
        astraColor = Color.White;
        astraBGSprite.Enabled = item is not null;
        if (item is null)
            return;
        AtlasResources.inst.SetItemSpriteAtlas(astraBGSprite, "iconbase_astra");
        SetAstraElementColor(item);
    }

    public void SetAstraElementColor(ItemElement item)
    {
        astraColor = CommonUtilBase.GetAstraElementColor(item);
        astraBGSprite.Color = astraColor;
    }

    public void NormalState()
    {
        itemSprite.Enabled = true;
        frameSprite.Enabled = true;
        astraBGSprite.Enabled = true;
    }

    public void NonItemState()
    {
        SetNonItemIcon();
        itemSprite.Enabled = false;
        frameSprite.Enabled = false;
    }

    public void SetIconEnable(bool isEnable) => Object.Active = isEnable;

    public void SetColor(Color color)
    {
        itemSprite.Color = color;
        frameSprite.Color = color;
        // Shows the frame even if NonItemState had hidden it; the item sprite is not enabled
        // again.
        frameSprite.Enabled = true;
    }

    public void SetNormalColor()
    {
        SetColor(Color.White);
        astraBGSprite.Color = astraColor;
    }

    /// <summary>Darkens the icon to show that the item cannot be selected.</summary>
    public void SetDarkColor()
    {
        SetColor(Dark);
        // Blends from the stored colour, not the displayed one, so calling this twice darkens no
        // further. The background goes only halfway to grey and keeps a hint of its element: red
        // (1, 0, 0) becomes (0.75, 0.25, 0.25).
        astraBGSprite.Color = Color.Lerp(astraColor, Dark, 0.5f);
    }
}
