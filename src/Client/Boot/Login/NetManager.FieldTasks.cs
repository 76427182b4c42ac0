using System.Collections;
using static CharacterEquipRentalAvatarListResponsePacket;

// Short coroutines of the login, each of which runs separately.
public partial class NetManager
{
    /// <summary>Updates the appearance of the player's own character with the equipment that the server reports.</summary>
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
            // If the character's appearance has changed during the requests, sends them again, because the responses may be outdated.
            while (told != fieldPlayerCtrl.toldLooks);
            yield return AvatarUtil.SetAvatarTask(fieldPlayerCtrl, worn, bag, rented);
        }
    }

    /// <summary>Loads the shortcut bar of a character.</summary>
    public IEnumerator SettingShortCut(int playerNo)
    {
        var player = PlayerController.inst;
        player.ResetSkillBoostInfo();
        var boost = StartTask(player.LoadSkillBoost(null));
        if (ShortCutManager.m_inst is { } bar)
            yield return StartTask(bar.LoadShortCut(null, playerNo));
        yield return boost;
        ShortCutManager.m_inst?.InformSkillBoost(player.isSkillBoost);
        // Updates the number of shortcut pages, which depends on the player's subscriptions. The login does not wait for this.
        CommonApi.UpdateShortcutPageMax(null, this);
    }

    /// <summary>Sends the character home if it is in a fort that now belongs to another alliance.</summary>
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
