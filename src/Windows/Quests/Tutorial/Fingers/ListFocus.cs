/// <summary>Lets lessons point at a row of a list, which first scrolls to it.</summary>
public static class ListFocus
{
    extension(TutorialTaskAbstract lesson)
    {
        public void SetFocus(Component root, ItemList itemList, int index, VEnum? nextStep)
        {
            if (!itemList.dispAreaCellDic.ContainsKey(index))
                itemList.smartScrollController.SetPosition(index);
            if (itemList.dispAreaCellDic.TryGetValue(index, out var cell))
                lesson.SetFocus(root, cell.Button, nextStep);
        }
    }
}
