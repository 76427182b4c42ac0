using System.Collections;
using static InventoryListResponsePacket;

namespace GELM;

// Moves materials between the two lists. Only one move runs at a time, because some ask the player first.
public partial class ItemUpgradeContentController
{
    bool isMoving;

    /// <summary>Warns the player about a material if necessary, and calls back with whether it may be moved.</summary>
    protected abstract IEnumerator CheckMaterialWarning(Action<bool> result, Bag item, int count);

    /// <summary>Limits the number of pieces that are moved.</summary>
    protected abstract int CheckMoveCountToMaterial(Bag item, int count);

    /// <summary>Called when the number of picked pieces of an item has changed.</summary>
    protected abstract void OnChangeMaterial(Bag item, int count);

    protected override void MoveItem(Bag item, int count)
    {
        if (!isMoving && item.itemCount > 0)
            base.MoveItem(item, count > 0 && count < item.itemCount ? count : item.itemCount);
    }

    protected override void OnMoveToRight(Bag item, int count) => StartTask(OnMoveToRightTask(item, count));

    protected virtual IEnumerator OnMoveToRightTask(Bag item, int count)
    {
        if (isMoving)
            yield break;
        isMoving = true;
        try
        {
            if (leftList.IsPseudoItem(item.itemUniqueNo))
                count = Math.Min(count, Math.Max(0, currentContent!.right.maxFrameCount - rightList.frameCount));
            var isAllowed = false;
            yield return CheckMaterialWarning(answer => isAllowed = answer, item, count);
            if (!isAllowed || (count = CheckMoveCountToMaterial(item, count)) < 1)
                yield break;
            base.OnMoveToRight(item, count);
            OnChangeMaterial(item, count);
            UpdateTargetItemView(false);
            // If no material is left, the next press would otherwise put the last one back.
            if (leftList.displayTopItemUniqueNo < 0)
                CanvasManager.instance.LeadTo(upgradeContentView!.UpgradeButton);
        }
        finally
        {
            isMoving = false;
        }
    }

    protected override void OnMoveToLeft(Bag item, int count)
    {
        if (isMoving)
            return;
        if (materialAllItems.Exists(material => material.itemUniqueNo == item.itemUniqueNo))
            base.OnMoveToLeft(item, count);
        else
        {
            // The left list shows another storage than that of the item, so the item is only removed from the right list.
            SelectionRight();
            SubItem(item, count, isUpdateDisplay: true);
            SortAndFiltering(true);
        }
        OnChangeMaterial(item, -count);
        UpdateTargetItemView(false);
    }
}
