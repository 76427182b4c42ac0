using System.Collections;
using GELM.IntegrateEquip;
using Morvik.Context.PlayerPrefsService;
using static EquipListResponsePacket;
using static ServerApiResult;

// Changes into the next of the sets that the player keeps, without a look at the equipment screen.
public partial class PlayerController
{
    const float RestAfterChange = 5;

    TaskHandle? _setChange;

    /// <summary>Equipment and avatar set in use, counted from 1.</summary>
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

    /// <summary>Does so for a skill that is made for it, and for no other.</summary>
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
        // The server knows nothing of that set yet. Without an answer it may well hold something.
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
        // It lets all skills go again.
        ShortCutManager.m_inst?.SetForceNotUseSkill((float)(restUntil - Clock.Now));

        TaskHandle PutOn() => CommonApi.EquipSetEquipStart(reply => result = reply.result, next, isEquipOnly: !isAvatar, isAvatarOnly: isAvatar);
    }

    // What was never saved is kept in the set that the player leaves: nobody's clothes get lost. The half that does not change stays as it is there.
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
