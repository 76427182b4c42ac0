/*
 * Turns the content of a slot into an icon and a frame on the button. Initialized chooses a setter
 * by the type of the content; the setter loads the icon into buttonImage and then calls Show,
 * which copies that icon to the cool-down image and loads the frame. The icon must therefore be
 * set before Show runs.
 */
using static GameConstants;

// Pictures on the button for the skill, item or action in its slot.
public partial class SkillTouchButton
{
    const string NoSprite = "skill";

    public void Initialized(ShortcutKind kind, object? content)
    {
        // Only the type of the content decides here, not the kind. Null and a SkillInstance
        // without a skillitem both end in the default case.
        switch (content)
        {
            case SkillInstance { skillitem: { } item }:
                SetSkill(item);
                break;
            case SkillItemElement item:
                SetSkill(item);
                break;
            case ItemInstance item:
                SetItem(item);
                break;
            case EmotionElement emotion:
                SetEmotion(emotion);
                break;
            default:
                SetNone();
                break;
        }
    }

    public void SetSkill(SkillItemElement item)
    {
        AtlasResources.inst.SetSkillSpriteAtlas(buttonImage, item.icon_texture_name.Length > 0 ? item.icon_texture_name : NoSprite);
        Show(item.FrameNameNullOrEmpty);
    }

    public void SetItem(ItemInstance item)
    {
        AtlasResources.inst.SetItemSpriteAtlas(buttonImage, item.element.iconPath);
        Show(ICON_FRAME_ITEM);
    }

    public void SetEmotion(EmotionElement emotion)
    {
        AtlasResources.inst.SetEmotionSpriteAtlas(buttonImage, emotion.iconPath);
        Show(ICON_FRAME_EMOTION);
        HideGauges();
    }

    public void SetNone()
    {
        AtlasResources.inst.SetSkillSpriteAtlas(buttonImage, NoSprite);
        Show(ICON_FRAME_NORMAL_SKILL);
        HideGauges();
        boostFrameImage.Object.Active = false;
    }

    void Show(string frame)
    {
        // Undoes the colour that ShowBusy may have left for the old content; a gauge switched on
        // later sets it again.
        buttonImage.Color = Color.White;
        coolTimeImage.atlas = buttonImage.atlas;
        coolTimeImage.spriteName = buttonImage.spriteName;
        SpritePackManager.instance.GetSprite(frameImage, SpritePackManager.AtlasType.MainUI, frame);
    }

    void HideGauges()
    {
        coolTimeImage.Object.Active = false;
        chargeImage.Object.Active = false;
        coolTimeText.Object.Active = false;
    }
}
