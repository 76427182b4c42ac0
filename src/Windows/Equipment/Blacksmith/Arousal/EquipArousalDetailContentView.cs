using System.Collections;
using static StringTable.TableData;

namespace GELM;

/// <summary>Page for awakening an item on which the player picks all materials. Better equipment needs better stones.</summary>
public sealed class EquipArousalDetailContentView : ArousalContentView
{
    public const string path = "GELM/EquipArousal/EquipArousalDetailContentView";

    [Bound] SceneObject _itemListsRoot = null!;

    readonly List<(EquipArousalDetailMaterialItemList block, EquipArousalMaterialData material)> lists = [];

    public override Button? pickButton => lists.Find(list => list.material.isMissing).block?.addButton;

    public override void Begin(EquipArousalDetailController window)
    {
        base.Begin(window);
        Add(EquipArousalUI18, data.armor, EquipArousalUI29, Text(EquipArousalUI67, data.materialArmorNeedRank, data.materialArmorNeedUpgrade));
        Add(EquipArousalUI28, data.riftStones, EquipArousalUI30, Text(EquipArousalUI65, data.lowestRiftItem?.jpName, data.riftStones.maxItemCount));
        Add(EquipArousalUI38, data.crystals, EquipArousalUI33, Text(EquipArousalUI65, data.lowestOptionItem?.jpName, data.crystals.maxItemCount));
    }

    public override void ShowPicked()
    {
        foreach (var (block, material) in lists)
            block.SetData(material.selectItems, material.selectItemNum, material.maxItemCount, data.equipChecker);
    }

    // Adds a list for one kind of material, unless this awakening needs none of it.
    void Add(StringTable.TableData title, EquipArousalMaterialData material, StringTable.TableData use, string need)
    {
        if (material.maxItemCount == 0)
            return;
        var block = EquipArousalDetailMaterialItemList.Create(_itemListsRoot, Text(title), Text(EquipArousalUI25), Text(EquipArousalUI63), () => window.Run(Pick));
        block.tipsButton.OnClick.Add(() => window.Run(ExplainIt));
        lists.Add((block, material));

        // If the player has nothing to pick, a dialog names the usable items instead of showing an empty list.
        IEnumerator Pick()
        {
            if (!material.hasAny)
            {
                yield return Explain(title, use, need);
                yield break;
            }
            var picker = EquipArousalMaterialController.Create(material, Text(title), data.materialArmorNeedUpgrade, data.equipChecker,
                window.frameWindowNavigation);
            yield return Until.Gone(picker);
        }

        IEnumerator ExplainIt()
        {
            yield return Explain(title, use, need);
        }
    }
}
