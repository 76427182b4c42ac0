/*
 * Runs the element page for derived windows, which supply the data controller and the warnings.
 * When equipment is chosen, the base class calls ShowGifts, which refills the stone list for that
 * piece. Choosing a stone stores it in attribute and checks the decide button again. That button
 * leads to Assign, which compares the old and the new element, asks for confirmation and hands the
 * request to Give in the base class.
 */
using System.Collections;
using Equip;
using KilnEngineExtension.Color;
using static CommonUtilBase;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Gives equipment an element with a stone, which is used up.</summary>
public abstract class AttributeWindowController : AssignWindowController
{
    ItemList stones = null!;
    Bag attribute;

    public override string frameTitle => Text(ElementGranrUI2);

    protected EqAssignAttributeDataController dataController { get; set; } = null!;

    protected sealed override AssignDataController data => dataController;

    protected sealed override string pagePath => EquipAssignAttributeContentView.Path;

    /// <summary>
    /// Needs a chosen target with an itemElement. The base class reads it only after checking that
    /// target.itemNo is above 0.
    /// </summary>
    protected sealed override long cost => target.itemElement!.GetAssignElementCost();

    /// <summary>
    /// A stone with a count of 0 can be listed and chosen, but it leaves the decide button
    /// disabled.
    /// </summary>
    protected sealed override bool canGive => attribute.itemCount > 0;

    protected sealed override StringTable.TableData? emptyText => dataController.nonTargetItemMessage;

    public override void OnStartContent(CategoryInfo info)
    {
        stones = ((EquipAssignAttributeContentView)info.contentView!).attributeItemList;
        stones.onSelectItem.Add(OnSelectAttributeItem);
        stones.choosesByFocus = true;
        // Comes after stones is set, because the base method shows all data at once and thereby
        // reaches ShowGifts, which uses the list.
        base.OnStartContent(info);
    }

    protected override string? GetRefusal() => BlacksmithUtil.GetRefusal(rules => rules.equipAssignAttributeReleaseLevel, BlacksmithFunctionLimitUI7);

    /// <summary>Warnings that are shown in the question before the element is given.</summary>
    protected abstract IEnumerable<string> GetWarnings(ElementType old, ElementType given);

    // The chosen stone stays chosen if it also fits the newly chosen equipment.
    protected sealed override void ShowGifts()
    {
        // Remembered by itemNo, since the list is rebuilt for each piece and a stone may move to
        // another position. Until it is found again, attribute stays empty and canGive is false.
        var old = attribute.itemNo;
        attribute = default;
        stones.ClearAllItem();
        stones.noneText?.Value = target.itemNo > 0 ? dataController.whyNoStone : Text(Common_Empty_Message);
        stones.AddItem(target.itemNo > 0 ? [.. dataController.GetAttributeItems(target)] : []);
        stones.Filtering(null, isUpdateScrollValue: true);
        if (stones.GetItems(old) is [var same, ..])
            stones.SelectItem(same, true);
    }

    protected sealed override IEnumerator Assign()
    {
        var old = GetElementTypeByBuffItem(target.element);
        var given = GetElementTypeByBuffItem(attribute.itemNo);
        // Stops only on an exact match, since ElementType covers the level too. The same element
        // at another level still leads to the question.
        if (old == given)
        {
            yield return OkDialog.Create(null, Text(ElementGranrUI7), Text(ElementGranrUI8), DialogBase.BackgroundType.TintButton);
            yield break;
        }
        var isMeant = false;
        IEnumerable<string> warnings = GetWarnings(old, given);
        // Repelled parts only add a warning; the player can still go on.
        if (EquipUpgradeUtil.GetRepelledParts(dataController.GetWorn(), target.itemUniqueNo, given).Count > 0)
            warnings = warnings.Append(Text(ElementGranrUI16));
        yield return YesNoDialog.Create(yes => isMeant = yes, Text(ElementGranrUI4),
            string.Join('\n', [Text(ElementGranrUI5), "", CommonUtil.FormatItemName(target), $"{NameOf(old)} → {NameOf(given)}",
                .. warnings.SelectMany(warning => (string[])["", warning])]),
            DialogBase.BackgroundType.Tint);
        if (isMeant)
            yield return Give(answer => dataController.AssignTask(answer, target, attribute.itemNo), (Text(ElementGranrUI10), Text(ElementGranrUI11)),
                (Text(ElementGranrUI7), Text(ElementGranrUI12)));
    }

    void OnSelectAttributeItem(Bag? item)
    {
        // An empty selection is ignored, so the stone chosen before stays in attribute.
        if (item is not { itemElement: not null } chosen)
            return;
        attribute = chosen;
        CheckAssignButtonEnable();
    }

    static string NameOf(ElementType element) => element == ElementType.Unattributed1 ? GetElementTypeName(element)
        : $"<color={GetElementDamageColor(element, isAttack: true).ToHtmlCode()}>{GetElementTypeName(element)}★{GetElementLevel(element)}</color>";
}
