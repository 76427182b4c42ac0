/// <summary>Base class for the entries of a pull-down list. The back key closes the list, and not the window behind it.</summary>
public abstract class PullDownRow : Component, ICancel
{
    public void OnCancel(UiEvent e)
    {
        if (Object.GetAbove<PullDownControl>() is not { isOpen: true } list)
            return;
        e.Use();
        list.CloseStart();
    }
}
