/*
 * Draws one equipment slot. The slot state decides whether the cell is visible and which of its
 * three pictures shows, while UpdateContent fills in the item or pet. The two are independent:
 * UpdateContent does not switch the icon area on, so the owner also has to set ReleaseUsing. Cells
 * are filled again and again, so both overloads go through ShowPicture, ShowMarks and ShowBoost,
 * which replace what the last content left behind.
 */
using static SpritePackManager;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

/// <summary>Cell of the equipment screen for one slot, which holds an item, is empty, or is locked.</summary>
public sealed class EquipItemCell : Component
{
    [Bound] Graphic _emptyImage = null!, _lockImage = null!;
    [Bound] SceneObject _iconArea = null!;
    [Bound] Graphic _selectImage = null!;
    [Bound] AtlasImage _itemIcon = null!, _iconFrame = null!, _elementBG = null!, _rarityIcon = null!;
    [Bound] Text _rarityText = null!, _refineLvText = null!;
    [Bound] SceneObject _attachmentIconArea = null!;
    [Bound] AtlasImage _attachmentInfoIcon = null!;

    /// <summary>
    /// Null until the first boosted item is shown; ShowBoost then creates it and keeps it for later
    /// items.
    /// </summary>
    SkillBoostIcon? boostIcon;

    [field: Bound] public Button button { get; } = null!;
    [field: Bound] public Image cellFrame { get; } = null!;
    [field: Bound] public Text title { get; } = null!;

    public EquipPart equipPart { get; set; }

    public bool isSelected
    {
        set => _selectImage.Object.Active = value;
    }

    public EquipSlotState slotState
    {
        get;
        set
        {
            field = value;
            Object.Active = value != EquipSlotState.None;
            // The inner pictures keep their old state while the cell is hidden. That does no harm,
            // because the next visible state sets all three again.
            if (value == EquipSlotState.None)
                return;
            _iconArea.Active = value == EquipSlotState.ReleaseUsing;
            _emptyImage.Object.Active = value == EquipSlotState.ReleaseUnUsing;
            _lockImage.Object.Active = value == EquipSlotState.Lock;
        }
    }

    static ConstData Constants => GlobalResources.instance.constData;

    public void UpdateContent(Bag record, BuffExInfo? buff)
    {
        // An empty name means that there is no element. Otherwise the element decides the frame,
        // even for a costume, and its icon becomes the first mark.
        var element = CommonUtilBase.GetElementIconName(record.element);
        var frame = GameConstants.ICON_FRAME_ITEM;
        if (element.Length > 0)
            frame = CommonUtilBase.GetElementIconFrame(record);
        else if (record.itemElement is { isAvatar: true })
            frame = GameConstants.ICON_FRAME_AVATAR;
        ShowPicture(frame, record.itemElement?.iconPath ?? "", record.itemRankText);
        _refineLvText.Value = $"{record.refineData.refineLevel}";
        _refineLvText.Object.Active = !Constants.enableSplitEquipSpecialUpgrade && record.refineData.refineLevel >= 1;
        ShowMarks(element.Length > 0 ? [element, .. SlotMarks(record)] : SlotMarks(record));
        ShowBoost(buff is { } info ? CommonUtilBase.GetElementTypeByBuff(info.id) : default);
    }

    /// <summary>
    /// Pets have no refinement, marks or boost, but these are still reset, because the cell may
    /// have shown an item before.
    /// </summary>
    public void UpdateContent(PetData pet)
    {
        ShowPicture(GameConstants.ICON_FRAME_ITEM, pet.petsElement?.icon_path ?? "", $"{pet.petsElement?.rank}");
        _refineLvText.Object.Active = false;
        ShowMarks([]);
        ShowBoost(default);
    }

    /// <summary>Shows an empty picture for a worn item whose data are unknown.</summary>
    public void HideContent() => _iconArea.Active = false;

    protected override void OnCreate() => AtlasResources.inst.SetItemSpriteAtlas(_elementBG, "iconbase_astra");

    void ShowPicture(string frame, string icon, string rank)
    {
        instance.GetSprite(_iconFrame, AtlasType.Common, frame);
        AtlasResources.inst.SetItemSpriteAtlas(_itemIcon, icon);
        instance.GetSprite(_rarityIcon, AtlasType.Icon, "StarIcon3");
        _rarityText.Value = rank;
        // Costumes have no rank, so its icon is hidden for them.
        _rarityIcon.Object.Active = _rarityText.Object.Active = rank != "0";
        _elementBG.Object.Active = false;
    }

    // Returns a mark for each slot of an item. If soul orbs have a case of their own, only filled slots have a mark.
    static IEnumerable<string> SlotMarks(Bag record)
    {
        // With slot_cap 3, slot_cnt 2 and slot_item_no [5, 0], the marks are Jewel_yellow,
        // Jewel_space and key; with a separate orb case, just Jewel_yellow. A missing or short
        // slot_item_no counts as unfilled.
        for (var slot = 0; slot < record.slot_cap; slot++)
        {
            var isOpen = slot < record.slot_cnt;
            if (isOpen && record.slot_item_no?.ElementAtOrDefault(slot) > 0)
                yield return "Jewel_yellow";
            else if (!Constants.enableSoulOrbCase)
                yield return isOpen ? "Jewel_space" : "key";
        }
    }

    // If there are too many marks, they overlap, so that all stay inside the picture.
    void ShowMarks(IEnumerable<string> marks)
    {
        const float gap = 2;
        string[] names = [.. marks];
        var row = _attachmentIconArea.Get<HorizontalGroup>()!;
        // Width left over for the gaps, negative if the marks are too wide. In a row of 100 with
        // marks of 20, six marks leave -20, so each of the five gaps becomes -4 and the row is
        // filled exactly. Four marks would allow 6.7, but the gap stays at 2. Fewer than two marks
        // have no gap to divide by.
        var room = row.Rect.Size().X - names.Length * _attachmentInfoIcon.Rect.Size().X;
        row.Spacing = names.Length < 2 ? gap : Math.Min(gap, room / (names.Length - 1));
        // Without this, the marks of the previous item would stay beside the new ones.
        _attachmentIconArea.ClearCopies();
        foreach (var name in names)
            instance.GetSprite(_attachmentInfoIcon.AddCopy(_attachmentIconArea), AtlasType.Icon, name);
    }

    void ShowBoost(ElementType element)
    {
        var isRaised = CommonUtilBase.GetElementLevel(element) >= 2;
        if (isRaised)
        {
            // The colour is looked up by the basic element and only for level 2 or higher, so
            // lower elements need no entry. SetColor is still needed below, because an existing
            // icon may have the colour of an earlier item.
            Color color = SkillBoostIcon.ElementColors[CommonUtilBase.GetElementLevel1(element)];
            boostIcon ??= SkillBoostIcon.Create(_itemIcon.Object, color, fitParent: true);
            boostIcon.SetColor(color);
        }
        boostIcon?.Object.Active = isRaised;
    }
}
