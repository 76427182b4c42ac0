using System.Collections;
using static InventoryListResponsePacket;

namespace GELM;

// One thing after the other crosses over, since some ask first.
public partial class ItemUpgradeContentController
{
    bool isMoving;

    /// <summary>Looks at a move, and says yes if it may go on.</summary>
    protected abstract IEnumerator CheckMaterialWarning(Action<bool> result, Bag item, int count);

    /// <summary>How many of them are really picked.</summary>
    protected abstract int CheckMoveCountToMaterial(Bag item, int count);

    /// <summary>Called when more of an item are picked, or fewer.</summary>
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
            // It returns to a place that is not shown.
            SelectionRight();
            SubItem(item, count, isUpdateDisplay: true);
            SortAndFiltering(true);
        }
        OnChangeMaterial(item, -count);
        UpdateTargetItemView(false);
    }
}
