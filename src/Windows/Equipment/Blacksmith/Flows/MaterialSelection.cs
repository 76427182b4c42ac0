using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Lets the player pick the equipment that is used up as material. All other materials are taken automatically.</summary>
public static class MaterialSelection
{
    extension(MaterialSettingData setting)
    {
        /// <summary>
        /// Opens a window for each material that the player has to choose. The callback receives true if all are chosen, and false if the
        /// player goes back or has too few.
        /// </summary>
        /// <param name="close">Receives the result.</param>
        /// <param name="navigation">Stack of windows on which the windows open.</param>
        /// <param name="work">Improvement, such as evolving, that needs the materials.</param>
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

    // If the player picks a valuable piece and then does not want to lose it, the choice begins again.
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
