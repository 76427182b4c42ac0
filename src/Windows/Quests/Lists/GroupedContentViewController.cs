namespace GELM.Quest;

/// <summary>
/// Base class of pages with three lists: groups, the categories of the chosen group, and the entries of the chosen category.
/// </summary>
public abstract class GroupedContentViewController : FrameContentViewControllerAbstract
{
    // Indexes of the chosen rows; -1 until something is chosen.
    protected int selectedGroupIndex = -1;
    protected int selectedCategoryIndex = -1;
    protected int selectedItemIndex = -1;

    protected abstract int groupCount { get; }

    /// <summary>Row of the chosen entry; null if it is not visible.</summary>
    protected abstract Selectable? chosenItemRow { get; }

    public override bool StepTab(int step)
    {
        var next = selectedGroupIndex + step;
        if (next < 0 || next >= groupCount)
            return false;
        OnSelectGroup(next);
        return true;
    }

    protected void EnterGroup(int index)
    {
        OnSelectGroup(index);
        EnterTab();
    }

    protected virtual void OnSelectGroup(int index)
    {
        if (index == selectedGroupIndex)
            return;
        selectedGroupIndex = index;
        selectedCategoryIndex = -1;
        selectedItemIndex = -1;
        UpdateGroupContent();
    }

    protected void OnSelectCategory(int index)
    {
        if (index != selectedCategoryIndex)
        {
            selectedCategoryIndex = index;
            selectedItemIndex = -1;
            UpdateCategoryContent();
        }
        // Leads keys and gamepad to the entries of the category, because its row has no other use.
        CanvasManager.instance.LeadTo(chosenItemRow);
    }

    protected void OnSelectItem(int index)
    {
        if (index == selectedItemIndex)
            return;
        selectedItemIndex = index;
        UpdateItemContent();
    }

    /// <summary>Updates the list of groups, and then the lists that depend on it.</summary>
    protected abstract void UpdateGroupContent();
    protected abstract void UpdateCategoryContent();
    protected abstract void UpdateItemContent();

    /// <summary>Limits an index to a list that may have become shorter, so that something stays chosen.</summary>
    protected static int Clamp<T>(int index, List<T> list) => Math.Clamp(index, 0, Math.Max(0, list.Count - 1));
}
