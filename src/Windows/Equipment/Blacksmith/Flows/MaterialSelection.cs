using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Lets the player pick the equipment that something uses up. Everything else is taken by itself.</summary>
public static class MaterialSelection
{
    extension(MaterialSettingData setting)
    {
        /// <summary>Calls back with whether all is chosen; not so when the player goes back, or has too little.</summary>
        /// <param name="close">Learns it.</param>
        /// <param name="navigation">The windows on which it opens.</param>
        /// <param name="work">The work that it is for.</param>
        public IEnumerator MaterialSelect(Action<bool> close, FrameWindowNavigation navigation, EquipUpgradeCommand work)
        {
            var picked = new List<Bag>();
            foreach (var row in setting.ChosenRows)
            {
                Bag? piece = null;
                yield return Pick(chosen => piece = chosen,
                    setting.GetMaterialList(row).FindAll(item => !picked.Exists(other => other.itemUniqueNo == item.itemUniqueNo)), navigation,
                    setting.GetNeededLevel(row), work: work);
                if (piece is null)
                {
                    close(false);
                    yield break;
                }
                picked.Add(piece.Value);
            }
            close(setting.SetChosen(picked));
        }
    }

    internal static IEnumerator Pick(Action<Bag?> result, List<Bag> pieces, FrameWindowNavigation navigation, int level,
        StringTable.TableData title = CreateUI17, EquipUpgradeCommand work = EquipUpgradeCommand.None) =>
        Pick(result, choose => MaterialSelectWindowController.Create(choose, pieces, navigation, title, work), level);

    // A player who does not want to lose a good piece chooses again.
    internal static IEnumerator Pick(Action<Bag?> result, Func<Action<Bag?>, IWait> open, int level)
    {
        for (var isMeant = false; !isMeant;)
        {
            Bag? piece = null;
            yield return open(chosen => piece = chosen);
            result(piece);
            if (piece is null || EquipUpgradeUtil.GetConfirmMessageOfMaterial(piece.Value, level) is not { Length: > 0 } warning)
                yield break;
            yield return SmithyFlows.AskBeforeLoss(answer => isMeant = answer, StringTable.GetStringTable(WarehouseDepositUI14), warning);
        }
    }
}
