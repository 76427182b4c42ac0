using Morvik;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Bar for one slot of the outfit, with the item that is worn there.</summary>
public sealed class EquipPartsBar : ItemCell
{
    [Bound] Text _partsNameText = null!, _effectText = null!, _remainingTimeText = null!;
    [Bound] SceneObject _itemCell = null!;
    [Bound] AtlasImage _emptyIcon = null!;
    [Bound] Image _keyIcon = null!;

    double end;
    long shownSeconds = -1;

    /// <param name="name">Name of the slot.</param>
    /// <param name="item">Item that is worn there; an empty one for none.</param>
    /// <param name="lockText">Condition for unlocking the slot; null if it is unlocked.</param>
    /// <param name="emptyIcon">Icon that is shown while nothing is worn there.</param>
    public void Show(string name, Bag item, string? lockText, string emptyIcon)
    {
        _partsNameText.Value = name;
        end = 0;
        _itemCell.Active = lockText is null && item.itemUniqueNo > 0;
        _keyIcon.Object.Active = lockText is not null;
        _emptyIcon.Object.Active = lockText is null && !_itemCell.Active;
        if (_emptyIcon.Object.Active)
            AtlasResources.inst.SetItemSpriteAtlas(_emptyIcon, emptyIcon);
        _effectText.Object.Active = !_itemCell.Active;
        _effectText.Value = lockText ?? StringTable.GetStringTable(EquipMainUI9);
        if (_itemCell.Active)
            SetInfo(new(item, null, 0, isCloneItem: false) { values = [], attachmentIconPath = [] }, item, InfoType.normal);
    }

    /// <summary>Shows the remaining time of the item or its effect.</summary>
    public void CountDown(double seconds) => end = Math.Max(end, Clock.Now + seconds);

    protected override void OnUpdate()
    {
        var seconds = (long)Math.Ceiling(Math.Max(end - Clock.Now, 0));
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        _remainingTimeText.Object.Active = seconds > 0;
        _remainingTimeText.Value = $"{StringTable.GetStringTable(QuestTargetItemListUI3)} {DateUtil.TimeSpanToText(TimeSpan.FromSeconds(seconds))}";
    }
}
