using System.Collections;
using System.Runtime.CompilerServices;
using GELM.IntegrateEquip;
using static BagCommandMenu;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Lets players wear what lies in their bag.</summary>
static class WearingCommands
{
    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var menu in (BagCommandMenu[])[V1, V2])
        {
            menu.Add(Kind.PutOn, IntegrateEquipUI1, PutOn, (window, item) => CanBeWorn(item) && !window.IsEquip(item));
            menu.Add(Kind.TakeOff, IntegrateEquipUI2, TakeOff, (window, item) => CanBeWorn(item) && window.IsEquip(item));
        }
    }

    static bool CanBeWorn(Bag item) => item.itemElement is { isWeaponCategory: true } or { isArmorCategory: true };

    static IEnumerator PutOn(ItemBagController window, Bag item)
    {
        var isOn = false;
        yield return CommonUtilBase.WhileConnecting(
            CommonUtil.ItemEquip(reply => isOn = reply.inResult == PacketResult.PACKET_RES_OK, item, window.items));
        if (isOn)
            UISoundManager.PlaySound(UISoundManager.SoundType.Equipment);
        yield return isOn ? window.Init() : OkDialog.Create(null, StringTable.GetStringTable(EquipMainUI11), Refusal(item));
    }

    static IEnumerator TakeOff(ItemBagController window, Bag item)
    {
        var isOff = false;
        yield return CommonUtilBase.WhileConnecting(
            CommonApi.EquipTakeOffStart(reply => isOff = reply.inResult == PacketResult.PACKET_RES_OK, item.itemUniqueNo, PlayerController.inst.useEquipSetNo - 1));
        if (isOff)
        {
            UISoundManager.PlaySound(UISoundManager.SoundType.Disarmament);
            yield return window.Init();
        }
        else
            InformTextWindow.ShowText(StringTable.GetStringTable(IntegrateEquipUI9, item.fullName), isDuplicationCheck: false);
    }

    /// <summary>Says why an item cannot be worn, as far as that is known here.</summary>
    public static string Refusal(Bag item)
    {
        var element = item.itemElement!;
        var player = PlayerController.inst;
        var reasons = new List<StringTable.TableData>();
        if (!META.CheckEquipCondition(item, EquipGroup.Armor))
            reasons.Add(EquipMainUI22);
        if (!element.isAvatar && !element.CheckEquipJobAllTree(player.playerStatus.featureNo))
            reasons.Add(EquipMainUI17);
        if (element.gender != 0 && (int)element.gender != player.avatarDisplay.sex_no + 1)
            reasons.Add(EquipMainUI18);
        if (reasons.Count == 0)
            reasons.Add(EquipMainUI14);
        return string.Join('\n', reasons.Prepend(EquipMainUI15).Select(StringTable.GetStringTable));
    }
}
