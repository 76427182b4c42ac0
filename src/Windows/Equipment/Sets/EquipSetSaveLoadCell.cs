/*
 * Fills one row for a set and passes what the player does in it to the EquipSetViewController.
 * Show writes the labels and the name, then Prepare wires three pairs of save and load buttons
 * that differ in their two flags: equipment, costumes, or both. The set number is not stored in a
 * field but lives in the handlers.
 */
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

/// <summary>Row for a saved set: its name, and buttons to save or wear its equipment, its costumes, or both.</summary>
public sealed class EquipSetSaveLoadCell : Component
{
    [Bound] Text _nameLabel = null!, _equipGroupLabel = null!, _avatarGroupLabel = null!, _allGroupLabel = null!;
    [Bound] InputField _nameInputField = null!;
    [Bound] Button _equipSaveButton = null!, _equipLoadButton = null!, _avatarSaveButton = null!, _avatarLoadButton = null!,
        _allSaveButton = null!, _allLoadButton = null!;

    public InputField nameInputField => _nameInputField;

    public Button equipSaveButton => _equipSaveButton;

    /// <summary>
    /// Call it once per cell, because each call adds handlers and removes none. The set number
    /// counts from 1, as the controller passes its index plus 1.
    /// </summary>
    public void Show(EquipSetViewController panel, int setNo, string name)
    {
        var constants = GlobalResources.instance.constData;
        _nameLabel.Value = $"{StringTable.GetStringTable(IntegrateEquipSetLabel7)}{setNo}";
        _nameInputField.Interactable = constants.enableEquipSetNameChange;
        _nameInputField.CharacterLimit = constants.equipSetNameLength;
        _nameInputField.Text = name;
        _nameInputField.OnEndEdit.Add(text => panel.OnSelectChangesetName(setNo, text));
        Prepare(_equipGroupLabel, IntegrateEquipSetLabel2, _equipSaveButton, _equipLoadButton, isEquip: true, isAvatar: false);
        Prepare(_avatarGroupLabel, IntegrateEquipSetLabel3, _avatarSaveButton, _avatarLoadButton, isEquip: false, isAvatar: true);
        Prepare(_allGroupLabel, IntegrateEquipSetLabel4, _allSaveButton, _allLoadButton, isEquip: true, isAvatar: true);

        void Prepare(Text label, StringTable.TableData text, Button save, Button load, bool isEquip, bool isAvatar)
        {
            label.Value = StringTable.GetStringTable(text);
            save.Object.GetBelow<Text>()!.Value = StringTable.GetStringTable(IntegrateEquipSetLabel5);
            load.Object.GetBelow<Text>()!.Value = StringTable.GetStringTable(IntegrateEquipSetLabel6);
            // The name is read at the click, so text typed since Show is passed on, not the name
            // that Show was given.
            save.OnClick.Add(() => panel.OnSelectSaveLoadButton(setNo, _nameInputField.Text, isSave: true, isEquip, isAvatar));
            load.OnClick.Add(() => panel.OnSelectSaveLoadButton(setNo, _nameInputField.Text, isSave: false, isEquip, isAvatar));
        }
    }
}
