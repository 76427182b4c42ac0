/*
 * Switches between groups of equipment slots and redraws the page for the chosen one. SelectGroup
 * stores the choice in selectedEquipGroup and calls UpdateGroup, which shows the equipment sets,
 * the orb case or the ordinary slot cells. For slot cells, UpdateGroupDefault sets the buttons,
 * has UpdateCells fill the cells, and then selects a slot again so that its description is
 * redrawn. Block keys keep two updates from running at once, and a running update notices by
 * itself when the chosen group has changed.
 */
using System.Collections;

namespace GELM.IntegrateEquip;

// The chosen group of equipment slots, and its cells.
public partial class EquipContentViewController
{
    /// <summary>
    /// The running request for the rank text, kept so that the next update can stop it.
    /// </summary>
    TaskHandle? rankTask;

    /// <summary>Whether the page must be updated, because a rented or borrowed item is gone or new slots were unlocked.</summary>
    bool isOutdated;

    /// <summary>
    /// The level seen at the last check in OnUpdate, which marks the page as outdated when the
    /// current level differs.
    /// </summary>
    int shownLevel = PlayerController.inst.playerStatus.level;

    public override bool StepTab(int step)
    {
        var cells = contentView.categoryCells;
        // FindIndex gives -1 if no row matches, so a step of 1 then leads to the first row and a
        // step of -1 is refused by the range check below.
        var next = cells.FindIndex(cell => cell.equipGroup == selectedEquipGroup) + step;
        if (next < 0 || next >= cells.Count)
            return false;
        OnSelectGroupCell(cells[next].equipGroup);
        return true;
    }

    void EnterGroup(EquipGroup group)
    {
        OnSelectGroupCell(group);
        EnterTab();
    }

    void OnSelectGroupCell(EquipGroup group) => StartTask(SelectGroup(group));

    IEnumerator SelectGroup(EquipGroup group)
    {
        const string key = "OnSelectGroupCell";
        // Choosing the group that is already shown does nothing, so its selected slot is kept.
        if (taskBlockGroup.CheckBlock(key) || group == selectedEquipGroup)
            yield break;
        using var block = taskBlockGroup.Block(key);
        selectedEquipGroup = group;
        // The old slot belongs to another group. With None, UpdateGroupDefault picks a starting
        // slot for the new group.
        selectedEquipPart = EquipPart.None;
        foreach (var cell in contentView.categoryCells)
            cell.isSelected = cell.equipGroup == group;
        yield return UpdateGroup();
    }

    /// <summary>
    /// Shows the current state of the chosen group of slots. If the player chooses another group in the meantime, that group is shown next.
    /// </summary>
    /// <param name="isUpdateRank">Whether to fetch the rank of the equipment again.</param>
    /// <param name="isUpdateItem">Whether to fetch all items again, because one has been improved.</param>
    IEnumerator UpdateGroup(bool isUpdateRank = false, bool isUpdateItem = false)
    {
        const string key = "UpdateEquipCell";
        // Returning at once loses no change of group, because the update that holds the block
        // compares selectedEquipGroup again after each round.
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using var block = taskBlockGroup.Block(key);
        var shown = EquipGroup.None;
        // Suppose Armor is being redrawn after a command when the player chooses Pet. SelectGroup
        // stores Pet and its own update returns at once, but this loop finds Armor unequal to Pet
        // and goes round again. With None chosen, it does not run at all.
        while (shown != selectedEquipGroup)
        {
            shown = selectedEquipGroup;
            var sets = contentView.equipSetViewController;
            var orbs = contentView.equipOrbCaseViewController;
            sets.Object.Active = shown == EquipGroup.EquipSet;
            orbs.Object.Active = shown is EquipGroup.SoulOrb or EquipGroup.SoulOrbEx;
            // The slot cells are the default: they appear for any group that is neither the
            // equipment sets nor one of the two orb groups.
            contentView.equipEditView.Active = !sets.Object.Active && !orbs.Object.Active;
            contentView.buffStatusButton.Object.Active = META.ToMeta(shown).showStatus;
            yield return sets.Object.Active ? sets.UpdateContent(data)
                : orbs.Object.Active ? orbs.UpdateContent(data, shown == EquipGroup.SoulOrbEx)
                : UpdateGroupDefault(isUpdateRank, isUpdateItem);
            // The forced fetch belongs to the first round, so a further round for another group
            // does not repeat it.
            isUpdateRank = false;
            isUpdateItem = false;
        }
    }

    IEnumerator ShowWhatIsLeft()
    {
        // Cleared before the wait, so a change noticed during the reload stays marked and leads to
        // another one.
        isOutdated = false;
        // Blocks the key without checking it first, because OnUpdate starts this coroutine only
        // while nothing is blocking.
        using (taskBlockGroup.Block(commandBlockKey))
            yield return CommonUtilBase.WhileConnecting(data.CurrentEquipSet(isForce: true));
        yield return UpdateGroup(isUpdateRank: true);
        contentView.avatarViewer.PreviewUpdate(data.CurrentEquipAvatarDisplay());
    }

    IEnumerator UpdateGroupDefault(bool isUpdateRank, bool isUpdateItem)
    {
        var meta = META.ToMeta(selectedEquipGroup);
        contentView.recommendButton.Object.Active = meta.canRecommend;
        contentView.allStripButton.Object.Active = meta.canAllStrip;
        contentView.allStripButtonText.Value = selectedEquipGroup == EquipGroup.Pet ? StringTable.EmptyPetCase : StringTable.GetStringTable(StringTable.TableData.IntegrateEquipUI5);
        contentView.playerRankText.Object.Active = meta.isPlayerRankRefresh;
        contentView.petViewerArea.Active = meta.equipGroup == EquipGroup.Pet;
        contentView.avatarViewerArea.Active = !contentView.petViewerArea.Active;
        // Without this, a late answer for the former group could overwrite the rank text of the
        // new one.
        rankTask?.Stop();
        if (meta.isPlayerRankRefresh)
            rankTask = StartTask(META.RankText(text => contentView.playerRankText.Value = text, data, selectedEquipGroup, isUpdateRank));
        yield return CommonUtilBase.WhileConnecting(UpdateCells(isUpdateItem));
        // Taking everything off is possible if at least one slot that takes part in it is filled.
        // Slots marked ignoreAllStrip do not count.
        contentView.allStripButton.Interactable = META.FindByEquipGroup(selectedEquipGroup)
            .Any(slot => !slot.ignoreAllStrip && data.GetUidInCurrentEquipSet(slot.equipPart) != 0);
        var cells = contentView.equipItemCells;
        // In the group of pets, the pet that accompanies the player is chosen first.
        var wanted = selectedEquipPart == EquipPart.None && selectedEquipGroup == EquipGroup.Pet ? EquipPart.AccompanyPet : selectedEquipPart;
        // Looks for the slot that was selected before the update, or takes the first active cell
        // if there was none. The index found is also the CellPosition, because the cells are in
        // that order.
        var again = Array.FindIndex(cells, cell => cell.Object.Active && (wanted == EquipPart.None || cell.equipPart == wanted));
        // OnSelectEquipCell returns at once for a slot that is already selected. Without this
        // reset, the description and buttons would still show the former item after a change.
        selectedEquipPart = EquipPart.None;
        if (again >= 0)
            OnSelectEquipCell((CellPosition)again);
        ShowCapacity();
    }

    IEnumerator UpdateCells(bool isForce)
    {
        BuffExInfo[] buffs = [];
        yield return data.CurrentEquipSet(isForce: isForce);
        yield return data.BuffEx(infos => buffs = infos, isForce);
        // Stops if the server has not answered, because there is nothing to show.
        if (data.currentEquipSet is null)
            yield break;
        // The cells are shared by all groups. Resetting them first keeps a cell that this group
        // does not use from showing the state of the former group.
        foreach (var cell in contentView.equipItemCells)
            cell.slotState = EquipSlotState.None;
        foreach (var meta in META.FindByEquipGroup(selectedEquipGroup))
        {
            if (meta.cellPosition == CellPosition.None || !META.CheckSlotValid(meta.equipPart))
                continue;
            var cell = contentView.equipItemCells[(int)meta.cellPosition];
            var isUsed = data.GetUidInCurrentEquipSet(meta.equipPart) > 0;
            cell.equipPart = meta.equipPart;
            cell.title.Value = StringTable.GetStringTable(meta.nameKey);
            // Handlers from earlier updates are still attached to the shared cell, and without
            // clearing them one press would run them too.
            cell.button.OnClick.Clear();
            cell.button.OnClick.Add(() =>
            {
                // Ignores this selection while an item is being improved: the focus returns to the item's cell for a moment between two
                // dialogs.
                if (!IsImproving)
                    OnSelectEquipCell(meta.cellPosition);
            });
            // A filled slot counts as released without a further check; only an empty one can end
            // up as Lock.
            cell.slotState = isUsed ? EquipSlotState.ReleaseUsing
                : data.CheckSlotRelease(meta.equipPart) ? EquipSlotState.ReleaseUnUsing
                : EquipSlotState.Lock;
            // PetIn returns empty data for slots that are not for pets, so those go on to the worn
            // item. If the slot is filled but neither lookup finds details, the old content is
            // hidden.
            if (PetIn(meta.equipPart) is { petsElement: not null } pet)
                cell.UpdateContent(pet);
            else if (data.GetItemInfoInCurrentEquipSet(meta.equipPart) is { itemUniqueNo: > 0 } worn)
                cell.UpdateContent(worn, data.BuffEx(buffs, worn.itemUniqueNo));
            else if (isUsed)
                cell.HideContent();
        }
    }

    /// <summary>
    /// The room is null both before the equipment list has arrived and for groups without a
    /// capacity here, such as Armor. In both cases the counter is hidden.
    /// </summary>
    void ShowCapacity()
    {
        (int used, int max)? room = data.equipListResponse is null ? null : selectedEquipGroup switch
        {
            EquipGroup.Crystal => (data.usedCrystalCaseCapacity, data.crystalCaseCapacity),
            EquipGroup.Element => (data.usedElementCaseCapacity, data.elementCaseCapacity),
            EquipGroup.Resist => (data.usedResistCaseCapacity, data.resistCaseCapacity),
            EquipGroup.Arousal => (data.usedArousalCaseCapacity, data.arousalCaseCapacity),
            EquipGroup.LimitOver => (data.usedLimitOverCaseCapacity, data.limitOverCaseCapacity),
            EquipGroup.Refine => (data.usedRefineCaseCapacity, data.refineCaseCapacity),
            EquipGroup.Pet => (data.usedPetCaseCapacity, data.petCaseCapacity),
            _ => null,
        };
        if (room is { } capacity)
            contentView.SetCapacityCount(capacity.used, capacity.max);
        else
            contentView.HideCapacityCount();
    }
}
