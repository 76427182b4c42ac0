/*
 * Builds a yes-or-no dialog with two labelled icons, one for each side of the change. Create sets
 * only the question and the buttons; the caller then calls one SetBeforeItem and one SetAfterItem
 * overload. Each overload picks a name and a way to draw the icon, and SetBefore or SetAfter
 * applies both to its own side.
 */
using static InventoryListResponsePacket;

/// <summary>
/// Asks whether to replace the content of a slot of the shortcut bar. The dialog shows the old and the new content, which the caller sets.
/// </summary>
public class SkillChangeYesNoDialog : YesNoDialog
{
    [Bound] Text _beforeItemLabel = null!;
    [Bound] Text _afterItemLabel = null!;
    [Bound] SceneObject _beforeIconRoot = null!;
    [Bound] SceneObject _afterIconRoot = null!;

    public static new SkillChangeYesNoDialog Create(Action<bool>? resultAction, string title, string message, string yesText, string noText,
        BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog) =>
        Create<SkillChangeYesNoDialog>("GELM/Dialog/SkillChangeYesNoDialog", layer, resultAction, title, message, yesText, noText, bgType);

    /// <summary>
    /// For a slot without content. A null ItemElement gets the same icon, but not the text from
    /// emptyText.
    /// </summary>
    public void SetBeforeItem() => SetBefore(emptyText, icon => icon.SetNonItemIcon());
    public void SetBeforeItem(Bag item) => SetBeforeItem(item.itemElement);
    public void SetBeforeItem(ItemElement? item) => SetBefore(item?.jpName ?? "", icon => Show(icon, item));
    public void SetBeforeItem(SkillItemElement item) => SetBefore(item.fullName, icon => icon.SetSkillIcon(item));
    public void SetBeforeItem(EmotionElement item) => SetBefore(item.emotion_name, icon => icon.SetEmotionIcon(item));

    public void SetAfterItem() => SetAfter(emptyText, icon => icon.SetNonItemIcon());
    public void SetAfterItem(Bag item) => SetAfterItem(item.itemElement);
    public void SetAfterItem(ItemElement? item) => SetAfter(item?.jpName ?? "", icon => Show(icon, item));
    public void SetAfterItem(SkillItemElement item) => SetAfter(item.fullName, icon => icon.SetSkillIcon(item));
    public void SetAfterItem(EmotionElement item) => SetAfter(item.emotion_name, icon => icon.SetEmotionIcon(item));

    static string emptyText => StringTable.GetStringTable(StringTable.TableData.ShortcutRegistUI4);

    /// <summary>
    /// Lets both sides accept a null item: SetItemInfo is reached only with a real one.
    /// </summary>
    static void Show(ItemIcon icon, ItemElement? item)
    {
        if (item is null)
            icon.SetNonItemIcon();
        else
            icon.SetItemInfo(item);
    }

    /// <summary>
    /// Calls ItemIcon.Create each time, and nothing here removes an earlier icon, so set each side
    /// once per dialog.
    /// </summary>
    void SetBefore(string name, Action<ItemIcon> show)
    {
        _beforeItemLabel.Value = name;
        show(ItemIcon.Create(_beforeIconRoot));
    }

    void SetAfter(string name, Action<ItemIcon> show)
    {
        _afterItemLabel.Value = name;
        show(ItemIcon.Create(_afterIconRoot));
    }
}
