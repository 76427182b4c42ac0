using System.Runtime.CompilerServices;

/// <summary>
/// Exists while the bag is open. It hides the main screen, and knows the temporary effects on items.
/// </summary>
public sealed class ItemBagUIManager : Component
{
    ItemBagController? window;

    public static ItemBagUIManager? m_inst { get; private set; }

    /// <summary>Whether a costume is being changed. The manager then stays although the bag closes.</summary>
    public bool avatarChangingFlag { get; set; }

    public BuffExInfo[] EquipBuffInfos { get; private set; } = [];
    public EnableItemSpecialBuffResponsePacket? EnableItemSpecialBuffRes { get; private set; }

    /// <summary>Time at which the remaining times of effects were fetched.</summary>
    public DateTime ItemSpecialBuffInitTime { get; private set; }

    public int m_Wight { get; private set; }
    public int m_Frame { get; private set; }
    public int m_FrameMaxCount { get; private set; }

    public static ItemBagController Create() => ItemBagController.Create(null);

    [ModuleInitializer]
    internal static void Register() => ItemCellDispData.findRaisedElement = item =>
    {
        ElementType? raised = null;
        m_inst?.GetElementUpgradeType(item, (isRaised, element, _) => raised = isRaised ? element : null);
        return raised;
    };

    /// <summary>Stores the weight and the number of slots of the bag.</summary>
    public void SerBagInfo(int weight, int frame, int frame_max)
    {
        m_Wight = weight;
        m_Frame = frame;
        m_FrameMaxCount = frame_max;
    }

    public TaskHandle BuffUpdate() => CommonApi.GetEquipBuffListStart(buffs => EquipBuffInfos = buffs);

    public TaskHandle UpdateItemSpecialBuff() => NetManager.inst.ExchangePacket<EnableItemSpecialBuffResponsePacket>(
        reply => (EnableItemSpecialBuffRes, ItemSpecialBuffInitTime) = (reply, Clock.LocalTime.LocalDateTime), new EnableItemSpecialBuffRequestPacket());

    public long GetItemSpecialBuffRemainingTime(long itemUid) =>
        EnableItemSpecialBuffRes?.infoList!.FirstOrDefault(info => info.itemUid == itemUid).remainingTime ?? 0;

    /// <summary>Calls back with the element that an item has for a while, and the remaining seconds.</summary>
    public void GetElementUpgradeType(long u_id, Action<bool, ElementType, int> dst)
    {
        foreach (var buff in EquipBuffInfos)
        {
            if (buff.target_item_uid == u_id && CommonUtilBase.GetElementTypeByBuff(buff.id) is var element && ItemDescription.CheckAttUpgrade(element))
            {
                dst(true, element, buff.time_abs_end - buff.time_abs_use);
                return;
            }
        }
        dst(false, default, 0);
    }

    /// <summary>Shows the main screen again and destroys this object.</summary>
    public TaskHandle AllDelete() => StartTask(Delete());

    protected override void OnCreate()
    {
        m_inst = this;
        UIManager.MainUIVisible = false;
        window = Create();
    }

    protected override void OnDestroy()
    {
        if (m_inst == this)
            m_inst = null;
        if (window.Exists())
            window.Object.Destroy();
    }

    System.Collections.IEnumerator Delete()
    {
        UIManager.MainUIVisible = true;
        while (avatarChangingFlag)
            yield return null;
        Object.Destroy();
    }
}
