using System.Collections;
using static StringTable.TableData;

/// <summary>Details of a prize: a row with its values, and its description.</summary>
public sealed class GachaDetailMode : Component
{
    [field: Bound] public DispItemBarBase DispItemBarBase { get; } = null!;
    [field: Bound] public ItemDescPanel ItemDescPanel { get; } = null!;

    /// <param name="item">Item to show.</param>
    /// <param name="isWon">Whether the player has won the item, and does not just look at what can be won.</param>
    public IEnumerator Show(ItemElement item, bool isWon = false)
    {
        DispItemBarBase.SetItemInfo(item, enable_pet_special: true);
        DispItemBarBase.ElementIconPath = item.GetFixElementIconPath();
        ItemDescPanel.DescText = item.isEmotion ? item.jpDescription
            : item.isFurniture ? ItemDescription.CreateFurnitureDescription(item)
            : ItemDescription.CreateDescription(item);
        if (isWon && item.isRandomStatusItem && MorvikSetting.Instance.GetDataOnPlatform() is { IgnoreGachaAddStatus: false })
            ItemDescPanel.DescText += StringTable.GetStringTable(GachaSelectWindowUI35);
        if (!item.isPet || GlobalResources.instance.petsData.Find(item.generalValue1) is not { } pet)
            yield break;
        DispItemBarBase.ItemIcon.SetPetIcon(pet);
        var text = PetUtil.GetPetStatusEffect(pet, 1);
        if (NetManager.inst.isLogin)
            yield return PetUtil.GetPetStatusFullWording(answer => text = answer, new PetData(item));
        if (text.Length > 0)
            ItemDescPanel.DescText = text;
    }
}
