using System.Collections;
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

    bool CanChangeSet => !isFixedAvatar && _setChange is not { IsDone: false };

    /// <summary>Does so for a skill that is made for it, and for no other.</summary>
    public void StartChangeEquipSet(SkillInstance skillInstance)
    {
        if (skillInstance.skillitem?.trigger != SkillItemElement.SkillTrigger.AVATAR_SET || isFixedAvatar)
            return;
        if (SceneManager.inst.isStatusRestrictField)
            InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.OfficialPvMenuUI22), isDuplicationCheck: true);
        else if (CanChangeSet)
            _setChange = StartTask(ChangeSet(isAvatar: false));
    }

    public void StartChangeAvatarSet()
    {
        if (CanChangeSet)
            _setChange = StartTask(ChangeSet(isAvatar: true));
    }

    IEnumerator ChangeSet(bool isAvatar)
    {
        var last = isAvatar ? useAvatarSetNo : useEquipSetNo;
        var next = last >= 1 && last < GlobalResources.instance.constData.equipSetNumMax ? last + 1 : 1;
        ServerApiResult? result = null;
        yield return PutOn();
        // The server knows nothing of that set yet. Without an answer it may well hold something.
        if (result == GAMEAPIRESULT_FAIL)
        {
            yield return KeepFirst(next);
            yield return PutOn();
        }
        if (result != GAMEAPIRESULT_OK)
            yield break;
        if (isAvatar)
            useAvatarSetNo = next;
        else
            useEquipSetNo = next;
        if (ShortCutManager.m_inst is { } bar)
        {
            var restUntil = Clock.Now + RestAfterChange;
            bar.SetForceNotUseSkill(RestAfterChange);
            yield return bar.ShortcutSkillLearningCheck();
            // It lets all skills go again.
            bar.SetForceNotUseSkill((float)(restUntil - Clock.Now));
        }
        yield return NetManager.inst.AvatarUpdate(this);

        TaskHandle PutOn() => CommonApi.EquipSetEquipStart(reply => result = reply.result, next, isEquipOnly: !isAvatar, isAvatarOnly: isAvatar);
    }

    // The first set begins as what is worn, at the latest when the player leaves it for one that is new: nobody's clothes get lost.
    static IEnumerator KeepFirst(int setNo)
    {
        EquipSetLoadResponse? first = null;
        EquipListResponsePacket? worn = null;
        yield return CommonApi.EquipSetLoadStart(reply => first = reply, 1);
        if (first?.equipItemList.Concat(first.avatarItemList).All(uid => uid == 0) == true)
            yield return CommonApi.GetEquipInfoListStart(reply => worn = reply);
        if (worn is not null)
            yield return CommonApi.EquipSetSaveStart(_ => { }, 1, first!.setName ?? "", worn.inEquipItemList, worn.avatarItemList);
        if (setNo != 1)
            yield return CommonApi.EquipSetSaveStart(_ => { }, setNo, "", new long[(int)EquipParts.Max], new long[(int)AvatarParts.Max]);
    }
}
