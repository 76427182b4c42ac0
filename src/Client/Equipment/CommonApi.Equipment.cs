using System.Collections;

public partial class CommonApi
{
    /// <summary>What the own character wears.</summary>
    public static TaskHandle GetEquipInfoListStart(Action<EquipListResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new EquipListRequestPacket());

    public static TaskHandle GetEquipBuffListStart(Action<BuffExInfo[]> dst) =>
        NetManager.inst.ExchangePacket<EquipBuffListResponsePacket>(reply => dst(reply.BuffEx!), new EquipBuffListRequestPacket());

    public static TaskHandle EquipTakeOffStart(Action<EquipTakeOffResponsePacket> dst, long item_uid, int setNo) =>
        NetManager.inst.ExchangePacket(dst, new EquipTakeOffRequestPacket(item_uid, setNo));

    /// <summary>What belongs to a set. One after another: the answers do not say to which set they belong.</summary>
    public static TaskHandle EquipSetLoadStart(Action<EquipSetLoadResponse> dst, int setNo)
    {
        return NetManager.inst.StartTask(Load());

        IEnumerator Load()
        {
            const string key = "EquipSetLoadStart";
            yield return new Until(() => !taskBlockGroup.CheckBlock(key));
            using var block = taskBlockGroup.Block(key);
            yield return NetManager.inst.ExchangePacket(dst, new EquipSetLoadRequest(setNo));
        }
    }
}
