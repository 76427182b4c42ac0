/*
 * Selects an equipment slot, describes what is in it and keeps that description up to date.
 * OnSelectEquipCell stores the slot in selectedEquipPart, sets the buttons and texts at once, and
 * starts Describe for a worn item, which replaces the local text once the server data is there.
 * OnUpdate runs its checks about once a second, redraws remaining times and starts a reload when
 * the page is outdated. Both sides share itemDescInfo and specialbuffRestTime, so these are reset
 * whenever another slot is selected.
 */
using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// The selected equipment slot, and the description of the item in it.
public partial class EquipContentViewController
{
    ItemDescription.ItemDescInfo itemDescInfo = new();
    TaskHandle? descriptionTask;
    /// <summary>
    /// Seconds left as reported by the server; the time that has passed since is subtracted when
    /// the text is drawn.
    /// </summary>
    long specialbuffRestTime;
    /// <summary>
    /// The first watch paces OnUpdate, and the second measures how long the current description has
    /// been shown.
    /// </summary>
    readonly Stopwatch updateSw = Stopwatch.StartNew(), descriptionSw = new();

    void OnSelectEquipCell(CellPosition position)
    {
        var part = contentView.equipItemCells[(int)position].equipPart;
        // UpdateGroupDefault sets selectedEquipPart to None before calling this, which is how the
        // same slot can be drawn again.
        if (part == selectedEquipPart)
            return;
        selectedEquipPart = part;
        foreach (var other in contentView.equipItemCells)
            other.isSelected = other.equipPart == part;
        // Moving left from the action buttons returns to the cell they act on, so the target
        // changes with each selection.
        foreach (var button in (Button[])[contentView.equipButton, contentView.unEquipButton, contentView.equipUpgradeButton])
            button.Navigation.Left = contentView.equipItemCells[(int)position].button;
        // Stops the description of the former item, whose late answer would otherwise replace the
        // new text.
        descriptionTask?.Stop();
        // Emptied together with the rest time, so OnUpdate does not draw the countdown of the
        // former item over the new slot.
        itemDescInfo = new();
        specialbuffRestTime = 0;
        contentView.descriptionScrollView.VerticalNormalizedPosition = 1;
        var state = contentView.equipItemCells[(int)position].slotState;
        var worn = data.GetItemInfoInCurrentEquipSet(part);
        var pet = PetIn(part);
        contentView.equipButton.Object.Active = state != EquipSlotState.Lock;
        // An item and a pet are stored differently, so either one marks the slot as taken.
        var isTaken = worn.itemUniqueNo > 0 || pet.petsElement is not null;
        var (putOn, takeOff, improve, nothing) = WordsFor(part, pet);
        contentView.equipButtonText.Value = isTaken ? StringTable.ChangeGear : StringTable.GetStringTable(putOn);
        contentView.unEquipButtonText.Value = StringTable.GetStringTable(takeOff);
        contentView.equipUpgradeButtonText.Value = StringTable.GetStringTable(improve);
        contentView.unEquipButton.Object.Active = isTaken;
        contentView.equipUpgradeButton.Object.Active = worn.itemUniqueNo > 0 ? GrowthCommands.For(worn, data.equipChecker!).Length > 0 : CanGrow(pet);
        contentView.nameText.Value = worn.itemUniqueNo > 0 ? worn.fullName : pet.petsElement?.pet_name ?? StringTable.GetStringTable(META.ToMeta(part).nameKey);
        contentView.valueView.Show(EquipValue.Of(worn));
        contentView.descriptionText.Value = state switch
        {
            EquipSlotState.Lock => META.LockReleaseConditionText(part),
            EquipSlotState.ReleaseUsing => pet.petsElement is null ? "" : DescribePet(pet),
            _ => StringTable.GetStringTable(nothing),
        };
        if (worn.itemUniqueNo > 0)
            descriptionTask = StartTask(Describe(worn));
        // The step of a lesson depends on the selected slot, so its focus is worked out again.
        Guide();
    }

    IEnumerator Describe(Bag item)
    {
        // Shows what is known locally first, so the player has a text to read while the requests
        // below are running.
        Show(ItemDescription.GetLocalDescription(item));
        yield return data.SpecialBuff(seconds => specialbuffRestTime = seconds, item.itemUniqueNo);
        yield return data.EquipChecker();
        yield return ItemDescription.SetDescription(Show, item, data.equipListResponse, ItemDescription.SpecialFlag.None);

        void Show(ItemDescription.ItemDescInfo info)
        {
            itemDescInfo = info;
            // The remaining times in the description count from this moment, so the watch restarts
            // with each new text.
            descriptionSw.Restart();
            ShowDescription(info.desc);
        }
    }

    void ShowDescription(string text) => contentView.descriptionText.Value = text;

    // Counts down the time of temporary effects once a second, and updates the page when something has ended.
    protected override void OnUpdate()
    {
        if (updateSw.ElapsedMilliseconds < 1000)
            return;
        updateSw.Restart();
        // Auto-play continues behind this screen, so the character may reach a new level, which can unlock slots.
        isOutdated |= PlayerController.inst.playerStatus.level != shownLevel;
        shownLevel = PlayerController.inst.playerStatus.level;
        // If something is blocking, isOutdated stays set and the reload is tried again a second
        // later.
        if (isOutdated && !taskBlockGroup.isBlocking)
            StartTask(ShowWhatIsLeft());
        // Only equipment worn in the Armor group has its times redrawn; other descriptions stay as
        // they were set.
        if (selectedEquipGroup != EquipGroup.Armor || selectedEquipPart == EquipPart.None
            || data.GetItemInfoInCurrentEquipSet(selectedEquipPart).itemElement is not { isEquipItem: true })
            return;
        var deltaTime = (float)descriptionSw.ElapsedSeconds;
        ItemDescription.ItemTimeUpdate(ref itemDescInfo, ref deltaTime, ShowDescription);
        if (specialbuffRestTime - data.specialBuffPassSeconds is >= 1 and var rest)
        {
            // A rest of 3725 seconds becomes 1:02:05, from 1 hour, 62 % 60 = 2 minutes and 5
            // seconds.
            var time = $"{rest / 3600}:{rest / 60 % 60:00}:{rest % 60:00}";
            // Built from the stored description rather than the text on screen, so the red line is
            // replaced each second instead of piling up.
            ShowDescription($"<color=red>{StringTable.GetStringTable(QuestTargetItemListUI3)} {time}</color>\n{itemDescInfo.desc}");
        }
    }
}
