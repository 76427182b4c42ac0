using System.Collections;

// Starts the controllers for maps with special rules: rooms (such as dungeons) and sieges.
partial class FieldLogin
{
    IEnumerator RunRoom()
    {
        GuildRoomFarmController.Arrive(field.field_no);
        if (room is { } details)
        {
            yield return Answer(DungeonControllerSuperClass.Create(details));
            net.DeliverRoomNews();
            yield break;
        }
        if (TowerAttackController.CheckSiegeField(field.field_no))
            yield return Answer(TowerAttackController.Create());
        else if (TowerAttackController.CheckAfterSiegeField(field.field_no))
            TowerAttackController.ShowWayOut();
        else
            ShowExit();
    }

    static void ShowExit()
    {
        if (field.is_random_dungeon || field.is_non_rule_map)
            UIManager.CreateExitButton();
        else if (field.field_no != SceneManager.inst.guildRoomNo && field.field_no != SceneManager.inst.guildRoomLayoutNo && !RoomTask.IsRoom(field.field_no)
            && field is not { field_no: >= FieldElement.FirstPrivateNo, field_rule: FieldVsRule.PvM })
            UIManager.DestroyExitButton();
    }

    // Name of the dungeon floor; if the floor has no name, the name of its dungeon.
    static string NameOfFloor()
    {
        if (CDgnController.m_inst is not { NowFloorElement: { } floor, challenge_dungeon_element: { } dungeon }
            || GlobalResources.instance.fixedCameraSettingsData.IsFixedCameraMap(floor.field_no))
            return "";
        return floor.floor_id == ChallengeDungeonFloorData.REWARD_FLOOR_NO ? StringTable.GetStringTable(StringTable.TableData.ChallengeDungeonRewardUI25)
            : StringTable.GetStringTable(StringTable.TableData.ChallengeDungeonMenuUI9, dungeon.name, floor.floor_id);
    }

    static void ShowFieldName()
    {
        const float time = 1.7f;
        var name = field.field_jname.Length > 0 ? field.field_jname : NameOfFloor();
        if (field.field_type != FieldType.Labyrinth && name.Length > 0)
            SceneManager.inst.ReserveMapNamePlateShow(name, time);
    }

    /// <summary>
    /// Tells the player which of the character's bonuses do not count on this map: briefly on the screen, because there may be opponents
    /// nearby, and in detail in the chat.
    /// </summary>
    static void ShowRestrictions()
    {
        if (SceneManager.inst.currentFieldStatus is not { } status)
            return;
        (bool holds, StringTable.TableData text)[] restrictions =
        [
            (status.hasAdjustStatus, StringTable.TableData.AdjustStatusFieldUI3),
            (status.hasAdjustLimitover, StringTable.TableData.AdjustStatusFieldUI4),
            (status.hasAdjustRefine, StringTable.TableData.AdjustStatusFieldUI11),
            (status.crystalCaseDisabled, StringTable.TableData.AdjustStatusFieldUI5),
            (status.elementCaseDisabled, StringTable.TableData.AdjustStatusFieldUI6),
            (status.resistCaseDisabled, StringTable.TableData.AdjustStatusFieldUI7),
            (status.soulgemDisabled, StringTable.TableData.AdjustStatusFieldUI8),
            (status.pyroxeneDisabled, StringTable.TableData.AdjustStatusFieldUI9),
        ];
        var lines = restrictions.Where(restriction => restriction.holds).Select(restriction => StringTable.GetStringTable(restriction.text)).ToArray();
        if (lines.Length == 0)
            return;
        var heading = StringTable.GetStringTable(StringTable.TableData.AdjustStatusFieldUI2);
        InformTextWindow.ShowText(heading, false, 1, 235 / 255f, 4 / 255f, 1);
        Chat.AddSystemMessage($"{heading}\n{string.Join('\n', lines)}");
    }
}
