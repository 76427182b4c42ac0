using System.Collections;
using static ServerApiResult;

// The set in use follows what is worn. It keeps its name, and the half for which the other screen is.
public partial class EquipSetManager
{
    /// <summary>The set in use, from 1.</summary>
    public int CurrentSetNo
    {
        get => (isAvatar ? Own.useAvatarSetNo : Own.useEquipSetNo) is var no && no >= 1 && no <= SetCount ? no : 1;
        private set
        {
            if (isAvatar)
                Own.useAvatarSetNo = value;
            else
                Own.useEquipSetNo = value;
        }
    }

    static int SetCount => GlobalResources.instance.constData.equipSetNumMax;

    static PlayerController Own => PlayerController.inst;

    bool isAvatar => currentUiType == UI_TYPE.AVATAR;

    /// <summary>Puts on the set so many numbers further; after the last comes the first. Calls back with whether that worked.</summary>
    public IEnumerator ChangeSet(Action<bool> callback, int moveCount)
    {
        var (next, result) = ((CurrentSetNo - 1 + moveCount + SetCount) % SetCount + 1, GAMEAPIRESULT_FAIL);
        yield return Save();
        yield return PutOn();
        // A set that nobody has kept yet begins empty.
        if (result == GAMEAPIRESULT_FAIL && data.equipSetLoadResponses[next - 1] is { } unused)
        {
            yield return data.SaveEquipSet(null, next, unused.setName ?? "", isEquip: false, isAvatar: false);
            yield return PutOn();
        }
        if (result == GAMEAPIRESULT_OK)
            CurrentSetNo = next;
        callback(result == GAMEAPIRESULT_OK);

        IEnumerator PutOn() => data.LoadEquipSet(answer => result = answer, next, !isAvatar, isAvatar);
    }

    // What was never read is not written either.
    IEnumerator Save()
    {
        var setNo = CurrentSetNo;
        if (data.equipSetLoadResponses[setNo - 1] is { } kept)
            yield return data.SaveEquipSet(null, setNo, kept.setName ?? "", !isAvatar, isAvatar);
    }
}
