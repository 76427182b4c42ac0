using System.Collections;
using GELM.IntegrateEquip;
using Morvik.Context.PlayerPrefsService;
using static EquipListResponsePacket;
using static ServerApiResult;

// Changes to the next saved equipment set or costume set, without opening the equipment window.
public partial class PlayerController
{
    const float RestAfterChange = 5;

    TaskHandle? _setChange;

    /// <summary>Numbers of the equipment set and of the costume set in use, counted from 1.</summary>
    public int useEquipSetNo
    {
        get;
        set
        {
            field = value;
            CharacterConfig.useEquipSetNo = value;
        }
    } = 1;

    public int useAvatarSetNo
    {
        get;
        set
        {
            field = value;
            CharacterConfig.useAvatarSetNo = value;
        }
    } = 1;

    /// <summary>Changes the equipment set, if the used skill is the one for changing sets.</summary>
    public void StartChangeEquipSet(SkillInstance skillInstance)
    {
        if (skillInstance.skillitem?.trigger != SkillItemElement.SkillTrigger.AVATAR_SET)
            return;
        if (SceneManager.inst.isStatusRestrictField)
            InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.OfficialPvMenuUI22), isDuplicationCheck: true);
        else
            StartChange(isAvatar: false);
    }

    public void StartChangeAvatarSet() => StartChange(isAvatar: true);

    void StartChange(bool isAvatar)
    {
        if (isFixedAvatar)
            InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.TransformUI1), isDuplicationCheck: true);
        else if (_setChange is not { IsDone: false })
            _setChange = StartTask(ChangeSet(isAvatar));
    }

    IEnumerator ChangeSet(bool isAvatar)
    {
        var count = GlobalResources.instance.constData.equipSetNumMax;
        var last = Math.Clamp(isAvatar ? useAvatarSetNo : useEquipSetNo, 1, count);
        var next = last % count + 1;
        var isKept = false;
        ServerApiResult? result = null;
        yield return KeepWorn(last, isAvatar, () => isKept = true);
        if (!isKept)
            yield break;
        yield return PutOn();
        // If the server refuses, the set was never saved, so an empty one is saved. If there is no response, nothing is saved, because the
        // set may contain items.
        if (result == GAMEAPIRESULT_FAIL)
        {
            yield return CommonApi.EquipSetSaveStart(_ => { }, next, "", new long[(int)EquipParts.Max], new long[(int)AvatarParts.Max]);
            yield return PutOn();
        }
        if (result != GAMEAPIRESULT_OK)
            yield break;
        if (isAvatar)
            useAvatarSetNo = next;
        else
            useEquipSetNo = next;
        var restUntil = Clock.Now + RestAfterChange;
        ShortCutManager.m_inst?.SetForceNotUseSkill(RestAfterChange);
        yield return EquipData.ShowInField();
        // Showing the new equipment makes all skills available again, so their cooldown is set again here.
        ShortCutManager.m_inst?.SetForceNotUseSkill((float)(restUntil - Clock.Now));

        TaskHandle PutOn() => CommonApi.EquipSetEquipStart(reply => result = reply.result, next, isEquipOnly: !isAvatar, isAvatarOnly: isAvatar);
    }

    // If the current set was never saved, the worn items are saved in it before the change, so that players do not lose their outfit.
    // Equipment and costume are saved together; the one that does not change keeps its saved items.
    static IEnumerator KeepWorn(int setNo, bool isAvatar, Action goOn)
    {
        EquipSetLoadResponse? set = null;
        EquipListResponsePacket? worn = null;
        yield return CommonApi.EquipSetLoadStart(reply => set = reply, setNo);
        if (set is null)
            yield break;
        var isSaved = Array.Exists(isAvatar ? set.avatarItemList : set.equipItemList, uid => uid != 0);
        if (!isSaved)
            yield return CommonApi.GetEquipInfoListStart(reply => worn = reply);
        if (worn is not null)
            yield return CommonApi.EquipSetSaveStart(reply => isSaved = reply.result == GAMEAPIRESULT_OK, setNo, set.setName ?? "",
                isAvatar ? set.equipItemList : worn.inEquipItemList, isAvatar ? worn.avatarItemList : set.avatarItemList);
        if (isSaved)
            goOn();
    }
}
