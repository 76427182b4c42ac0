using static StringTable.TableData;

// Lines about items that the player has received, found or crafted.
public partial class InformTextWindow
{
    static readonly Color RareColor = new(1, 0.92156863f, 0.015686275f);

    /// <summary>
    /// Reports an item that was found. Ordinary items are reported only if the player's settings say so; the chat lists all items.
    /// </summary>
    public static void ShowGainItemWindow(ItemElement? element, int itemCnt, bool isGarage)
    {
        if (element is null)
            return;
        var text = Count(StringTable.GetStringTable(isGarage ? ItemGainUI2 : ItemGainUI1, element.fullName), itemCnt);
        if (element.IsRareDrop)
            ShowText(text, false, RareColor.R, RareColor.G, RareColor.B, RareColor.A);
        else if (SceneManager.inst.Exists() && SceneManager.inst.notifyConfig.rareAllDropNotify)
            ShowText(text);
        Chat.AddSystemMessage(text);
    }

    /// <summary>Reports a crafted item. If there is no item, the crafting has failed, and the failure is reported.</summary>
    public static void ShowGainItemWindow(ItemElement? element, int itemCnt)
    {
        if (element is null)
        {
            ShowText(StringTable.GetStringTable(ItemCreateSkillUI3));
            return;
        }
        ShowText(Count(StringTable.GetStringTable(ItemCreateSkillUI2, element.fullName), itemCnt));
        if (GameSystem.inst.Exists())
            GameSystem.inst.questData.UpdateCollectDiff(element.itemNo, itemCnt);
    }

    static string Count(string text, int count) => count > 1 ? $"{text} x {count}" : text;
}
