using System.Collections;
using static GameConstants;
using static ServerApiResult;

// Loads the shortcut bar each time the character enters a map: from the device, from the server, or with the default for new characters.
public partial class ShortCutManager
{
    /// <summary>Loads the shortcut bar. The callback runs at the end, even after a failure.</summary>
    public IEnumerator LoadShortCut(Action? dst, int charaNo)
    {
        yield return Load(charaNo);
        dst?.Invoke();
    }

    IEnumerator Load(int charaNo)
    {
        var changed = loginCharaNo != charaNo;
        BeginField(changed);
        yield return FetchBag();
        // Stops if the bag's contents are unknown, because the shortcut bar would lose all its items.
        if (m_ItemList is not { } bag)
            yield break;
        if (SceneManager.inst is { isFixedShortcutField: true, currentField: { } field })
        {
            loginCharaNo = 0;
            yield return SetShortcutDataWithoutSave(bag, Tables.fixedShortcutData.Find(field.fixedShortcutNo));
            yield break;
        }
        isTempShortcut = false;
        var isWhole = true;
        foreach (var (group, setNo) in new[] { (normalShortcut, CURRENT_SKILL_SHORTCUT_GROUP_NO), (emotionShortcut, CURRENT_EMOTION_SHORTCUT_GROUP_NO) })
        {
            if (!changed && group.LoadShortcut())
            {
                ItemInfoCheck(group, bag);
                continue;
            }
            ShortcutGroupInfoRsponsePacket? stored = null;
            yield return CommonApi.GetShortcutGroupInfoStart(reply => stored = reply, charaNo, setNo);
            if (stored is null)
            {
                isOwn = false;
                yield break;
            }
            if (stored.result == GAMEAPIRESULT_OK)
                Fill(group, bag, stored.info);
            else
                Begin(group, bag);
            // Only the result FAIL means that the server has no saved shortcut bar. With any other result it may have one, which must not
            // be overwritten.
            if (stored.result == GAMEAPIRESULT_FAIL)
                CommonApi.GetShortcutGroupUpdateStart(null, ConvertToGroupInfo(setNo, group));
            else
                isWhole &= stored.result == GAMEAPIRESULT_OK;
        }
        loginCharaNo = isWhole ? charaNo : 0;
        isOwn = isWhole;
        if (changed)
            unsentSets.Clear();
        SendUnsent();
        yield return ShortcutSkillSyncLevel();
        yield return ShortcutSkillLearningCheck(bag, m_EqListPacket);
    }

    /// <summary>Resets the state from the previous map. For another character, the shortcut bar also returns to its first page.</summary>
    void BeginField(bool isAnother)
    {
        CreateGroups();
        itemCreateOkSkill = null;
        isItemUsing = false;
        CoolingSkills.Clear();
        IsRecoveryInvalidField = Tables.recoveryInvalidFieldData.Find(NetManager.inst.channelFieldNo) is not null;
        if (isAnother || Mode == ShortcutMode.Transform)
        {
            ShowFirstPage();
            transformShortcut = null;
        }
        MenuIconExec.AddIcon(MenuIconDatas.IconKind.EmotionShortCutOff);
        ShowMode();
        m_ItemList = null;
    }

    // Sends the player's changes again, because the last connection may have ended before the server received them.
    void SendUnsent()
    {
        if (unsentSets.Contains(CURRENT_SKILL_SHORTCUT_GROUP_NO))
            SaveCurrentShortcut_NormalShortcut();
        if (unsentSets.Contains(CURRENT_EMOTION_SHORTCUT_GROUP_NO))
            SaveCurrentShortcut_EmotionShortcut();
    }

    void Fill(ShortcutGroup group, InventoryListResponsePacket.Bag[] bag, PacketShortcut.GroupInfo set)
    {
        if (group == normalShortcut)
            SetShortcutData(bag, set);
        else
            SetEmotionShortcutData(set);
    }

    // Uses the shortcut bar that an earlier version has saved on the device, or else the default for new characters.
    void Begin(ShortcutGroup group, InventoryListResponsePacket.Bag[] bag)
    {
        if (group.Convert() && group.LoadShortcut())
            ItemInfoCheck(group, bag);
        else if (group == normalShortcut)
            SetShortcutData(bag, Tables.defaultShortcutData.elements);
        else
            SetEmotionShortcutData(Tables.defaultShortcutData.elements);
    }
}
