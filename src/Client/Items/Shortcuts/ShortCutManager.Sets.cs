using System.Collections;

// What lies on the bar, as the server keeps it.
public partial class ShortCutManager
{
    const int NormalSet = 1;

    /// <summary>The skills and items of the character; no pages before they are known.</summary>
    public GroupInfo normalShortcut { get; private set; }

    public static int standardPageMaxNum => GlobalResources.instance.constData.GetValue("ShortcutPageMax", 1, 5);
    public static int standardSlotMaxNum => GlobalResources.instance.constData.GetValue("ShortcutSlotMax", 1, 7);

    /// <summary>Fills the bar with what the character has put there.</summary>
    public IEnumerator LoadShortCut(Action? dst, int charaNo)
    {
        (loginCharaNo, normalShortcut) = (charaNo, default);
        yield return NetManager.inst.ExchangePacket<ShortcutGroupInfoRsponsePacket>(reply =>
        {
            if (reply.result == ServerApiResult.GAMEAPIRESULT_OK)
                normalShortcut = reply.info;
        }, new ShortcutGroupInfoRequestPacket(charaNo, NormalSet));
        dst?.Invoke();
    }

    /// <summary>Fills the bar anew.</summary>
    public void SetShortcutData(InventoryListResponsePacket.Bag[] bag, IEnumerable<JobDefaultShortcutElement> elements)
    {
        var pages = new GroupInfo.PageInfo[standardPageMaxNum];
        for (var page = 0; page < pages.Length; page++)
            pages[page] = new() { page_no = page + 1, slotS = new GroupInfo.SlotInfo[standardSlotMaxNum] };
        foreach (var row in elements)
        {
            if (row.pageIndex < pages.Length && row.slotIndex < standardSlotMaxNum && Lies(row, bag))
                pages[row.pageIndex].slotS![row.slotIndex] = new() { type = row.kind, anything_no = row.id };
        }
        normalShortcut = new() { group_set_no = NormalSet, group_set_name = "", pageS = pages };
    }

    /// <summary>Stores the bar on the server; nothing to store is no reason to empty what is there.</summary>
    public TaskHandle? SaveCurrentShortcut_NormalShortcut(Action<ServerApiResult>? resAction) => normalShortcut.pageS is null ? null
        : NetManager.inst.ExchangePacket<ShortcutGroupUpdateRsponsePacket>(reply => resAction?.Invoke(reply.result),
            new ShortcutGroupUpdateRequestPacket(normalShortcut));

    static bool Lies(JobDefaultShortcutElement row, InventoryListResponsePacket.Bag[] bag) =>
        row.kind != ShortcutKind.Item || Array.Exists(bag, item => item.itemNo == row.id);
}
