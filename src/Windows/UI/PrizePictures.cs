/// <summary>Pictures of the prizes that were won. The text beside them names the prizes and says where they are.</summary>
public sealed class PrizePictures : Component
{
    [Bound] ItemIcon _icon = null!;

    public void Show(IEnumerable<int> itemNos)
    {
        _icon.Object.Parent!.ClearCopies();
        var items = itemNos.Distinct().Select(no => GlobalResources.instance.itemData.Find(no)).OfType<ItemElement>().ToArray();
        Object.Active = items.Length > 0;
        foreach (var item in items)
            _icon.AddCopy().SetItemInfo(item);
    }
}
