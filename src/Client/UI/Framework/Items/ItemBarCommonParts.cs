/*
 * Draws rank stars or a rank number, slots and an arousal icon below one root object. GetRankIcon
 * has to run first, as it collects the parts; until then the lists are empty and there is nothing
 * to draw on. The public setters reduce an item record to numbers for InternalSetRank and
 * InternalSetSlotIcon. These store itemRank and totalSlot, from which InternalLateUpdate decides
 * whether the root, the slash and the arousal icon are visible.
 */
using static InventoryListResponsePacket;

/// <summary>
/// Shows the rank stars and slots of an item. The parts are found by their names in the grid: "_RankStar", "_Slot", "_RankUnitLabel",
/// "_RankLabel" and "X_Arosal".
/// </summary>
public class ItemBarCommonParts
{
    const string STAR_ICON = "StarIcon", FILL_SLOT_ICON = "Jewel_yellow", EMPTY_SLOT_ICON = "Jewel_space", LOCK_SLOT_ICON = "key";

    // Index of the icon that is used for the stars of all ranks. If a rank has more stars than there is space for, counting starts again
    // with one star.
    const int ShownStar = 2;

    /// <summary>
    /// The order of the children in the grid is the order in which stars and slots fill up.
    /// </summary>
    readonly List<AtlasImage> starIconList = [], slotIconList = [];
    SceneObject? rankRoot;
    Text? slashText, rankLabel, rankUnitLabel;
    AtlasImage? arosalIcon;
    int itemRank, totalSlot, arosalCount;

    public int ItemRank => itemRank;
    /// <summary>
    /// Includes the race icon: 3 slots and a race give 4.
    /// </summary>
    public int TotalSlot => totalSlot;

    public void GetRankIcon(SceneObject? rankRoot, Text? slashText = null, Text? rankLabel = null, Text? rankUnitLabel = null)
    {
        this.rankRoot = rankRoot;
        this.slashText = slashText;
        this.rankLabel = rankLabel;
        this.rankUnitLabel = rankUnitLabel;
        // Cleared so that a repeated call does not collect the same icons twice.
        starIconList.Clear();
        slotIconList.Clear();
        foreach (var child in rankRoot?.Children ?? [])
        {
            // Labels passed by the caller win over those found here. A child that matches none of
            // the names can supply the slash, if it has a Text.
            if (child.Name.Contains("_RankStar"))
                AddIcon(starIconList, child, STAR_ICON);
            else if (child.Name.Contains("_Slot"))
                AddIcon(slotIconList, child, FILL_SLOT_ICON);
            else if (child.Name.Contains("_RankUnitLabel"))
                this.rankUnitLabel ??= child.Get<Text>();
            else if (child.Name.Contains("_RankLabel"))
                this.rankLabel ??= child.Get<Text>();
            else
                this.slashText ??= child.Get<Text>();
            child.Active = false;
        }
        arosalIcon = rankRoot?.Find("X_Arosal")?.Get<AtlasImage>();
        // Labels from the caller need not be children of the root, so the loop above may not have
        // hidden them.
        foreach (var label in (Text?[])[this.slashText, this.rankLabel, this.rankUnitLabel])
            label?.Object.Active = false;
        if (this.rankLabel is null || this.rankUnitLabel is null)
            return;
        // Shows a single star if the rank is written as a number.
        foreach (var star in starIconList.Skip(1))
            star.Object.Destroy();
        // Removed only after the loop, since a list must not change while it is enumerated. With 5
        // stars this removes 4 from index 1; with none it removes 0 from index 0, which is
        // allowed.
        starIconList.RemoveRange(Math.Min(1, starIconList.Count), Math.Max(starIconList.Count - 1, 0));
    }

    public void ChangeColor(Color color)
    {
        // Hidden icons are coloured too, so they have the right colour when they appear later.
        foreach (var graphic in (IEnumerable<Graphic?>)[slashText, rankLabel, rankUnitLabel, arosalIcon, .. starIconList, .. slotIconList])
            graphic?.Color = color;
    }

    public void InternalSetRank(int rank)
    {
        itemRank = rank;
        // Takes off the full rounds of stars. If LankDispMax were 5 and the index 1, rank 7 would
        // light 7 - 1 * 5 = 2 stars.
        var shown = rank - ItemData.CalcRankIconIndex(rank) * ItemData.LankDispMax;
        for (var i = 0; i < starIconList.Count; i++)
            Show(starIconList[i], i < shown ? ItemData.LankIconName[ShownStar] : null);
        if (rankLabel is not null && rankUnitLabel is not null)
        {
            rankLabel.Value = $"{rank}";
            var hasRank = rank > 0;
            rankLabel.Object.Active = hasRank;
            rankUnitLabel.Object.Active = hasRank;
        }
        InternalLateUpdate();
    }

    /// <summary>
    /// Shows the slots of an item. Without information about inserted beads (soul gems), unlocked slots appear empty. If the item is strong
    /// against a race of monsters, an icon after the slots shows that race.
    /// </summary>
    public void InternalSetSlotIcon(int slotCap, int slotCnt = 0, int[]? slotInfo = null, int raceType = 0)
    {
        // In this mode the slot icons and totalSlot stay untouched, and visibility is not
        // refreshed here, so callers depend on InternalSetRank for that.
        if (GlobalResources.instance.constData.enableSoulOrbCase)
        {
            slashText?.Object.Active = false;
            return;
        }
        totalSlot = slotCap + (raceType != 0 ? 1 : 0);
        for (var i = 0; i < slotIconList.Count; i++)
        {
            // The race is tested first, as its place is just behind the last slot. With slotCap 3,
            // slotCnt 2, slotInfo [7, 0] and a race, the icons are filled, empty, locked and race,
            // and the rest are hidden. A slotInfo that is too short counts as empty. The race
            // needs a free icon after the slots, or it does not appear.
            Show(slotIconList[i],
                i == slotCap && raceType != 0 ? GameConstants.RaceIconPaths.ElementAtOrDefault(raceType)
                : i >= slotCap ? null
                : i >= slotCnt ? LOCK_SLOT_ICON
                : slotInfo?.ElementAtOrDefault(i) is null or 0 ? EMPTY_SLOT_ICON
                : FILL_SLOT_ICON);
        }
        InternalLateUpdate();
    }

    public void InternalLateUpdate()
    {
        // The slash separates rank and slots, so it needs both, while the root needs only one of
        // them. An arousal count alone does not show the root.
        slashText?.Object.Active = itemRank != 0 && totalSlot != 0;
        rankRoot?.Active = itemRank != 0 || totalSlot != 0;
        arosalIcon?.Object.Active = arosalCount > 0;
    }

    static void AddIcon(List<AtlasImage> icons, SceneObject child, string spriteName)
    {
        // A child without an image is left out, so the following icons move up one index.
        if (child.Get<AtlasImage>() is not { } icon)
            return;
        icons.Add(icon);
        SpritePackManager.instance.GetSprite(icon, SpritePackManager.AtlasType.Icon, spriteName);
    }

    static void Show(AtlasImage icon, string? spriteName)
    {
        // A null name only hides the icon; its last sprite stays loaded in the image.
        icon.Object.Active = spriteName is not null;
        if (spriteName is not null)
            SpritePackManager.instance.GetSprite(icon, SpritePackManager.AtlasType.Icon, spriteName);
    }

    public void SetInfo(ItemElement element, int slotCap = 0, int slotCnt = 0, bool enablePetRank = false)
    {
        // Set before InternalSetRank, which refreshes the arousal icon from it.
        arosalCount = 0;
        InternalSetRank(RankOf(element));
        InternalSetSlotIcon(slotCap, slotCnt);
        if (enablePetRank && element.isPet && GlobalResources.instance.petsData.Find(element.generalValue1) is { } pet)
            InternalSetRank(pet.rank);
    }

    public void SetInfoEx(Bag info) => SetInfoEx(info, 0, 0, null);

    public void SetInfoEx(Bag? info, int slotCap, int slotCnt, int[]? slotInfo)
    {
        // A missing bag is treated like a blank one instead of failing.
        var bag = info ?? new Bag();
        var item = GlobalResources.instance.itemData.Find(bag.itemNo);
        arosalCount = bag.arousalCount;
        InternalSetRank(RankOf(item));
        // The limit of 0 affects only the slots. A monster_type other than 0 still gets its icon,
        // then in the first place.
        InternalSetSlotIcon(item is { slot_cap: 0 } ? 0 : slotCap, slotCnt, slotInfo, bag.monster_type);
    }

    public void SetInfoEx(FullItemInfo info, int raceType = 0)
    {
        var item = GlobalResources.instance.itemData.Find(info.item_no);
        arosalCount = info.arousal_count ?? 0;
        InternalSetRank(RankOf(item));
        InternalSetSlotIcon(item is { slot_cap: 0 } ? 0 : info.slot_capcity, info.slot_amount, info.extend_item_noS, raceType);
    }

    public void SetDescription(ItemDescription.ItemDescInfo dec)
    {
        arosalCount = dec.arosalCount ?? 0;
        // The description brings its own rank, so the check in RankOf does not apply.
        InternalSetRank(dec.itemRank);
        SetSlotIcon(dec);
    }

    public void SetSlotIcon(ItemDescription.ItemDescInfo dec) => InternalSetSlotIcon(dec.slotCap, dec.slotCnt, dec.slotInfo, dec.raceType);

    public void SetSlotIcon(int slotCap, int slotCnt) => InternalSetSlotIcon(slotCap, slotCnt);

    public void Reset()
    {
        // With rank and slots at 0 as well, InternalLateUpdate hides the root.
        arosalCount = 0;
        InternalSetRank(0);
        InternalSetSlotIcon(0);
    }

    /// <summary>
    /// Items that are not upgradable equipment, and items that were not found, count as rank 0,
    /// which hides the rank labels.
    /// </summary>
    static int RankOf(ItemElement? item) => item is { isUpgradePossibleEquipType: true } ? item.itemLv : 0;
}
