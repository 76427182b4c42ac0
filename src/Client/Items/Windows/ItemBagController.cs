/// <summary>The window of the bag. It is still to come, so that it closes as soon as it opens.</summary>
public static class ItemBagController
{
    public static void Create(FrameWindowNavigation? navi)
    {
        NotOpenYet.Tell("the bag");
        if (navi == null && ItemBagUIManager.m_inst.Exists())
            ItemBagUIManager.m_inst.AllDelete();
    }
}
