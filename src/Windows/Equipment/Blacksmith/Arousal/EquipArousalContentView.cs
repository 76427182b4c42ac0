using System.Collections;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>
/// Page for awakening an item where all equipment needs the same kinds of stones and crystals. These are taken automatically; the player
/// only picks the piece of equipment that is used up.
/// </summary>
public sealed class EquipArousalContentView : ArousalContentView
{
    public const string path = "GELM/EquipArousal/EquipArousalContentView";

    [Bound] ItemCell _targetArmorCell = null!, _materialArmarItemCell = null!;
    [Bound] RecipeLine _materialLine = null!;
    [Bound] SceneObject _materialArmorArea = null!;
    [Bound] Button _materialArmarSelectButton = null!;
    [Bound] Text _materialArmarDescText = null!;
    [Bound] Color _usualColor, _lackingColor;

    public override Button? pickButton => data.armor.isMissing ? _materialArmarSelectButton : null;

    public override void Begin(EquipArousalDetailController window)
    {
        base.Begin(window);
        _targetArmorCell.SetInfo(new(data.targetItem, null, 0, false));
        _targetArmorCell.Button.Interactable = false;
        TakeStones(data.riftStones, data.lowestRiftItem);
        TakeStones(data.crystals, data.lowestOptionItem);
        _materialArmorArea.Active = data.armor.maxItemCount > 0;
        _materialArmarDescText.Value = Text(EquipArousalUI97, data.materialArmorNeedRank, data.materialArmorNeedUpgrade);
        _materialArmarSelectButton.OnClick.Add(() => window.Run(PickEqual));
        _materialArmarItemCell.Button.OnClick.Add(() => window.Run(PickEqual));
    }

    public override void ShowPicked()
    {
        var equal = data.armor.selectItems.FirstOrDefault();
        _materialArmarItemCell.Object.Active = equal.itemNo != 0;
        _materialArmarDescText.Object.Active = equal.itemNo == 0;
        if (equal.itemNo != 0)
            _materialArmarItemCell.SetInfo(new(equal, null, 0, false));
    }

    void TakeStones(EquipArousalMaterialData material, ItemElement? stone)
    {
        if (material.maxItemCount == 0)
            return;
        var owned = material.inventoryItemDic.Values.Sum(items => items.Sum(item => item.itemCount));
        material.TakeAll();
        _materialLine.AddCopy().Set(stone, $"{stone?.jpName} x{material.maxItemCount}", $"{owned:#,0}", material.IsMaxBorderNum() ? _usualColor : _lackingColor);
    }

    // If the player goes back, nothing stays picked. If the player has nothing to pick, a dialog names the usable items instead of showing
    // an empty list.
    IEnumerator PickEqual()
    {
        if (!data.armor.hasAny)
        {
            yield return Explain(EquipArousalUI18, EquipArousalUI29, $"{Text(EquipArousalUI67, data.materialArmorNeedRank, data.materialArmorNeedUpgrade)}\n"
                + StringTable.Enumerate(data.equals.Select(item => item.jpName)));
            yield break;
        }
        var picked = data.armor.selectItems.FirstOrDefault();
        data.armor.TakeOnly(null);
        Bag? equal = null;
        yield return MaterialSelection.Pick(chosen => equal = chosen, Open, data.materialArmorNeedUpgrade);
        data.armor.TakeOnly(equal);

        TargetItemSelectController Open(Action<Bag?> choose)
        {
            var picker = TargetItemSelectController.Create(choose, [.. data.armor.inventoryItemDic.Values.SelectMany(items => items)], Text(EquipArousalUI37),
                new(isViewSort: false, isViewFilter: false, firstSelectUniqueNo: picked.itemUniqueNo));
            picker.work = EquipUpgradeCommand.Arousal;
            window.frameWindowNavigation.PushFrameWindow(picker, false);
            return picker;
        }
    }
}
