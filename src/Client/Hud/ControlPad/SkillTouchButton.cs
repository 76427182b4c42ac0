/*
 * Displays the state of one slot and decides nothing about it:
 * SkillTouchButtonController.RegistEvent subscribes setters of this class to its events. Charge
 * and cool-down have separate gauges but share the colour of the icon, which ShowBusy works out
 * from both after each switch. The tap and boost effects are created when first needed and then
 * reused.
 */
using System.Globalization;

/// <summary>Button for a slot of the shortcut bar. It shows whether the slot can be used, is charging or is cooling down.</summary>
public sealed partial class SkillTouchButton : TouchButton
{
    static readonly Color ITEM_COUNT_COLOR = new(0, 0.8f, 1, 1);
    static readonly Color ITEM_COUNT_OUTLINE_COLOR = new(0, 0, 1, 1);
    static readonly Color COOLING_BACK_COLOR = new(1, 1, 1, 0.4f);

    static readonly Material Unusable = new("UI Grey");

    [Bound] AtlasImage buttonImage = null!, coolTimeImage = null!;
    [Bound] Image coolTimeMask = null!, chargeImage = null!;
    [Bound] Image frameImage = null!, boostFrameImage = null!;
    [Bound] Text coolTimeText = null!, itemCountText = null!;

    TapEffect? tapEffect;
    SkillBoostIcon? boostEffect;
    /// <summary>
    /// Starts at -1, which no progress from 0 to 1 yields, so that the first call of SetCoolTime
    /// writes the text even for 0%.
    /// </summary>
    int _percent = -1;

    public void SetUse(bool isUsable) => buttonImage.Material = isUsable ? null : Unusable;

    public void SetChargeEnable(bool isShown)
    {
        chargeImage.Object.Active = isShown;
        // Must follow the switch above, because ShowBusy reads which gauges are active. If a
        // charge ends while coolTimeImage is active, the icon keeps its busy colour.
        ShowBusy();
    }

    public void SetChargeTime(int level, float part) => chargeImage.FillAmount = part;

    public void SetCoolTimeEnable(bool isShown)
    {
        coolTimeMask.Object.Active = isShown;
        coolTimeImage.Object.Active = isShown;
        coolTimeText.Object.Active = isShown;
        ShowBusy();
    }

    public void SetCoolTime(float part)
    {
        coolTimeMask.FillAmount = part;
        // Cuts off the fraction: 0.579 becomes 57. The text is rebuilt only when this whole number
        // changes, not at each progress event.
        var percent = (int)(part * 100);
        if (percent == _percent)
            return;
        _percent = percent;
        coolTimeText.Value = string.Create(CultureInfo.InvariantCulture, $"{percent}%");
    }

    public void StartCoolTimeDoneEffect()
    {
        tapEffect ??= UIUtil.CreateUI<TapEffect>(TapEffect.TEMPLATE_PATH, Object);
        tapEffect.Emit();
    }

    public void SetSkillBoostEnable(bool isShown)
    {
        boostFrameImage.Object.Active = isShown;
        if (isShown && boostEffect is null)
        {
            boostEffect = SkillBoostIcon.Create(Object, SkillBoostIcon.ElementType.SkillBoost, fitParent: true);
            boostEffect.Object.SiblingIndex = 0;
            // Makes the frame of the boost effect round like this button. In lists, the same effect has a rectangular frame.
            foreach (var ring in boostEffect.graphics.OfType<Image>())
            {
                ring.Sprite = boostFrameImage.Sprite;
                ring.Type = boostFrameImage.Type;
            }
        }
        boostEffect?.Object.Active = isShown;
    }

    public void SetSkillBoost(float part)
    {
    }

    /// <summary>
    /// Slot number, equipment set and item amount share itemCountText, so the latest call wins.
    /// </summary>
    public void SetButtonIndex(string text) => SetItemCount(text);
    public void SetChangeSetIndex(string text) => SetItemCount(text);

    public void SetItemCount(string text)
    {
        // An empty text only hides the label; the old text stays in it unseen.
        itemCountText.Object.Active = text.Length > 0;
        if (text.Length == 0)
            return;
        itemCountText.Value = text;
        itemCountText.Color = ITEM_COUNT_COLOR;
        itemCountText.Object.GetOrAdd<TextOutline>().Color = ITEM_COUNT_OUTLINE_COLOR;
        itemCountText.Transform.LocalScale = Vector3.One;
    }

    // Darkens the icon behind a charge or cool-down gauge.
    void ShowBusy() => buttonImage.Color = chargeImage.Object.Active || coolTimeImage.Object.Active ? COOLING_BACK_COLOR : Color.White;
}
