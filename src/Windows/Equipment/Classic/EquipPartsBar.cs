using Morvik;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>A place of the outfit, with what is on it.</summary>
public sealed class EquipPartsBar : ItemCell
{
    [Bound] Text _partsNameText = null!, _effectText = null!, _remainingTimeText = null!;
    [Bound] SceneObject _itemCell = null!;
    [Bound] AtlasImage _emptyIcon = null!;
    [Bound] Image _keyIcon = null!;

    double end;
    long shownSeconds = -1;

    /// <param name="name">What the place is called.</param>
    /// <param name="item">What is on it; an empty item for nothing.</param>
    /// <param name="lockText">How it is opened; none when it is.</param>
    /// <param name="emptyIcon">What is seen as long as nothing is on it.</param>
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

    /// <summary>Shows how long that lasts.</summary>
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
