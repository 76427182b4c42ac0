using System.Collections;

/// <summary>Lets lessons point at a row of a list, which first scrolls to it.</summary>
public static class ListFocus
{
    extension(TutorialTaskAbstract lesson)
    {
        public void SetFocus(Component root, ItemList itemList, int index, VEnum? nextStep)
        {
            if (index >= 0 && index < itemList.displayItemUniqueNoCount)
                itemList.StartTask(Follow(lesson, root, itemList, itemList.displayItemUniqueNoList[index], nextStep));
        }
    }

    // Stays with the item, because its cell shows another one as soon as the list scrolls or gets new rows.
    static IEnumerator Follow(TutorialTaskAbstract lesson, Component root, ItemList list, long item, VEnum? nextStep)
    {
        Button? target = null;
        while (target is null || UIGuideModalFinger.share.focusTarget == target)
        {
            var index = list.displayItemUniqueNoList.IndexOf(item);
            if (target is null || list.dispAreaCellDic.GetValueOrDefault(index)?.Button != target)
            {
                if (list.dispAreaCellDic.ContainsKey(index))
                    list.smartScrollController.Reveal(index);
                else if (index >= 0)
                    list.smartScrollController.SetPosition(index);
                if (!list.dispAreaCellDic.TryGetValue(index, out var cell))
                    yield break;
                target = cell.Button;
                lesson.SetFocus(root, target, nextStep);
            }
            yield return null;
        }
    }
}
