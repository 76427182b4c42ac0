using System.Collections;
using static DialogBase;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Raises the element of an item for a while. The player picks a stone for the item, or an item for the stone.</summary>
public sealed class EquipElementStrengtheningController : SlotWindowController
{
    /// <summary>Whether the player started with a stone, so that the window lists equipment instead of stones.</summary>
    public bool Reverses { get; private set; }

    protected override StringTable.TableData text => ElementUpgradeUI1;

    public static EquipElementStrengtheningController Create(
        Action<bool> result, IEnumerable<Bag> items, Bag target,
        FrameWindowNavigation? navigation, bool reverses = false)
    {
        var window = Create<EquipElementStrengtheningController>(result, items, target, navigation);
        window.Reverses = reverses;
        return window;
    }

    protected override IEnumerator Begin(Action<bool> result, List<Bag> chosen)
    {
        if (chosen.Count == 0)
        {
            yield return Equip.SlotAction.TellNothingChosen();
            yield break;
        }
        var (stone, equipment) = Reverses ? (target, chosen[0]) : (chosen[0], target);
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, frameTitle,
            StringTable.GetStringTable(ElementUpgradeUI5, stone.itemElement!.jpName, equipment.itemElement!.jpName), BackgroundType.Tint);
        if (!isMeant)
            yield break;
        var code = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.WeaponElementStr(answer => code = answer, equipment.itemUniqueNo, stone.itemNo));
        if (code != ServerApiResult.GAMEAPIRESULT_OK)
            yield return OkDialog.Tell(ElementUpgradeUI8, ElementUpgradeUI9);
        result(code == ServerApiResult.GAMEAPIRESULT_OK);
    }
}
