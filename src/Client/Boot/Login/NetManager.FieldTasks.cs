using System.Collections;
using static CharacterEquipRentalAvatarListResponsePacket;

// Short errands of the login, each with a task of its own.
public partial class NetManager
{
    /// <summary>Dresses a character in what the server says the own one wears.</summary>
    public TaskHandle AvatarUpdate(FieldPlayerController fieldPlayerCtrl)
    {
        return StartTask(Update());

        IEnumerator Update()
        {
            EquipListResponsePacket? worn;
            InventoryListResponsePacket.Bag[] bag = [];
            EquipAvatarList[] rented = [];
            int told;
            do
            {
                told = fieldPlayerCtrl.toldLooks;
                worn = null;
                yield return CommonApi.GetEquipInfoListStart(reply => worn = reply);
                yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
                yield return CommonApi.GetCharacterEquipRentalAvatarList(reply => rented = reply?.equipAvatarList ?? []);
            }
            // It has changed meanwhile, and the answers may be older than that.
            while (told != fieldPlayerCtrl.toldLooks);
            yield return AvatarUtil.SetAvatarTask(fieldPlayerCtrl, worn, bag, rented);
        }
    }

    /// <summary>Fills the shortcut bar of a character.</summary>
    public IEnumerator SettingShortCut(int playerNo)
    {
        var player = PlayerController.inst;
        player.ResetSkillBoostInfo();
        var boost = StartTask(player.LoadSkillBoost(null));
        if (ShortCutManager.m_inst is { } bar)
            yield return StartTask(bar.LoadShortCut(null, playerNo));
        yield return boost;
        ShortCutManager.m_inst?.InformSkillBoost(player.isSkillBoost);
        // It asks the web for courses, without waiting for it.
        CommonApi.UpdateShortcutPageMax(null, this);
    }

    /// <summary>Sends a character home that stands in a fort which now belongs to others.</summary>
    public TaskHandle SiegeFortRoomCheck(Action<bool>? dest)
    {
        return StartTask(Check());

        IEnumerator Check()
        {
            var forts = GameSystem.inst.siegeFortDatas;
            if (GlobalResources.instance.siegeFortsData.FindFromReleaseFortFieldNo(channelFieldNo) is not { } fort)
            {
                dest?.Invoke(true);
                yield break;
            }
            if (!forts.isLoaded)
                yield return forts.Update(PlayerController.inst.alliNo);
            var owner = Array.FindAll(forts.fortInfos ?? [], info => info.fort_no == fort.fort_no);
            var alliance = 0;
            if (owner.Length > 0)
                yield return CommonApi.SiegeGetAllianceInfo(info => alliance = info.alli_no, 0);
            var mayStay = owner.Length == 0 || alliance >= 1 && alliance == owner[0].owner_allience_no;
            dest?.Invoke(mayStay);
            if (mayStay)
                yield break;
            yield return OkDialog.Create(null, StringTable.GetStringTable(StringTable.TableData.SiegeMenuUI54),
                StringTable.GetStringTable(StringTable.TableData.SiegeMenuUI55, fort.fort_name));
            CommonApi.MapChange(homeFieldNo, homeEntranceNo);
        }
    }
}
