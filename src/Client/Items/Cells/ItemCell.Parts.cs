/*
 * Puts the contents of an ItemCellDispData on the cell's texts and icons and handles its clicks.
 * SetInfo calls these methods whenever the cell gets an item, so they must also hide what the
 * previous item left behind. Cloned lines, cloned icons, the boost icon and the click listener are
 * kept and reused, not made anew for every item.
 */
using SystemExtension.GameNumber;

public partial class ItemCell
{
    const int RaisedElement = 11;

    /// <summary>
    /// Hides the icons but does not remove them, because ShowEquipInfo reuses them by position.
    /// </summary>
    public virtual void ResetAttachmentIconList()
    {
        for (var i = 0; i < AttachmentIconArea.Children.Count; i++)
            AttachmentIconArea.Children[i].Active = false;
    }

    public virtual void SetAmountText(ItemCellDispData data, InfoType infoType)
    {
        // A non-empty override wins over every type of number. The type normal has no case of its
        // own, so it gives an empty text and the object is hidden.
        AmountText.Value = !string.IsNullOrEmpty(data.overrideAmountText) ? data.overrideAmountText : infoType switch
        {
            InfoType.buy => data.buyAmount.MoneyText().MoneyPrefixed(),
            InfoType.sell => data.sellAmount.MoneyText().MoneyPrefixed(),
            InfoType.gp => data.gpAmount.GpText().GpPrefixed(),
            InfoType.upgrade => data.upgradeAmount.UgText().UgPrefixed(),
            InfoType.exp => data.upgradeAmount.ExpText().ExpPrefixed(),
            InfoType.Buyback => data.buyBackTotalPrice.MoneyText().MoneyPrefixed(),
            InfoType.gpSell => data.gpSellAmount.GpText().GpPrefixed(),
            InfoType.RecyclePoint => data.recyclePoint.RpText().RpPrefixed(),
            _ => "",
        };
        // Without it the rest moves up.
        AmountText.Object.Active = AmountText.Value.Length > 0;
    }

    // Lines that were made once stay for the next item.
    void ShowValues(List<string> values)
    {
        // The first line is the template, so at least one must be bound before any value can be
        // shown.
        while (ValueTexts.Count < values.Count)
            ValueTexts.Add(ValueTexts[0].Object.Clone(ValueTexts[0].Object.Parent).Get<Text>()!);
        for (var i = 0; i < ValueTexts.Count; i++)
        {
            // With three lines present and one value, the second and third are emptied and hidden.
            ValueTexts[i].Value = i < values.Count ? values[i] : "";
            ValueTexts[i].Object.Active = i < values.Count;
        }
    }

    void ShowRefineLevel(int level)
    {
        // The level has no place in the split mode, and level 0 is not shown. Cells without a
        // refineLvText skip both assignments.
        var isShown = level > 0 && !GlobalResources.instance.constData.enableSplitEquipSpecialUpgrade;
        refineLvText?.Object.Active = isShown;
        if (isShown)
            refineLvText?.Value = $"{level}";
    }

    void ShowEquipInfo(ItemCellDispData data)
    {
        // What has no rank needs no star for it.
        var hasRank = data.rarity != "0";
        EquipInfo.Active = data.isDispEquipInfo && (hasRank || data.attachmentIconPath.Count > 0);
        if (!EquipInfo.Active)
            return;
        SpritePackManager.instance.GetSprite(RarityIcon, SpritePackManager.AtlasType.Icon, data.rarityIconPath);
        RarityText.Value = data.rarity;
        RarityIcon.Object.Active = RarityText.Object.Active = hasRank;
        // Needed before the loop: if the last item had three icons and this one has one, the other
        // two would stay visible.
        ResetAttachmentIconList();
        if (data.attachmentIconPath.Count > 0)
            AttachmentIconArea.Active = true;
        for (var i = 0; i < data.attachmentIconPath.Count; i++)
        {
            // Children are reused by position; past the last one, the template is cloned into the
            // area.
            var icon = i < AttachmentIconArea.Children.Count ? AttachmentIconArea.Children[i] : AttachmentInfoIcon.Object.Clone(AttachmentIconArea);
            // An icon shows only if GetSprite returns true for its picture.
            icon.Active = SpritePackManager.instance.GetSprite(icon.Get<AtlasImage>()!, SpritePackManager.AtlasType.Icon, data.attachmentIconPath[i]);
        }
    }

    // The unit of an element's number is its kind, the tens are its level.
    void ShowBoost(ElementType element)
    {
        // Element 23 is kind 3 at level 2 and takes colour 3. Numbers below 11 have no boost.
        var isRaised = (int)element >= RaisedElement;
        if (isRaised)
        {
            Color color = SkillBoostIcon.ElementColors[(int)element % 10];
            // Created for the first raised element and then kept, so the colour is set again below
            // for later ones.
            boostIcon ??= SkillBoostIcon.Create(Icon.Object, color, fitParent: true);
            boostIcon.SetColor(color);
        }
        boostIcon?.Object.Active = isRaised;
    }

    // One listener for good: cells that scroll get a new action with every row.
    void SetButtonAction(Action<ItemCell>? action)
    {
        if (action is null)
            return;
        if (buttonAction is null)
        {
            Button.OnClick.Clear();
            // The listener reads the field at the time of the click, so replacing the field is
            // enough to change what a click does.
            Button.OnClick.Add(() => buttonAction!(this));
        }
        buttonAction = action;
    }
}
