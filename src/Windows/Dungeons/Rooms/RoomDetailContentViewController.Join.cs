using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.Dungeon;

public abstract partial class RoomDetailContentViewController
{
    /// <summary>Asks for the pass code of a room. The callback receives true if it was right.</summary>
    static IEnumerator AskPassCode(Action<bool> dest, PvpRoomDetailInfo room, string question)
    {
        TextInputDialog.Result? answer = null;
        yield return TextInputDialog.Create(result => answer = result, "", question,
            StringTable.GetStringTable(IntegrateQuestLabel19), GlobalResources.instance.constData.roomPassCodeDigit);
        var isRight = false;
        if (answer is { result: true, input: var passCode })
        {
            yield return CommonUtilBase.WhileConnecting(CommonApi.PvpNamePasswordStart(isKnown => isRight = isKnown, room.room_uid, passCode));
            if (!isRight)
                yield return OkDialog.Tell(IntegrateRoomError8);
        }
        dest(isRight);
    }

    IEnumerator Join(PvpRoomDetailInfo room)
    {
        var reply = new PvpReserveResponsePacket();
        yield return CommonUtilBase.WhileConnecting(dungeonData.RoomReserve(answer => reply = answer, room.room_uid));
        if (reply.result == GAMEAPIRESULT_OK)
        {
            if (DungeonAutoPlayConfig.isPlay)
                DungeonAutoPlayConfig.Save(room);
            yield return RoomEntry.Enter(frameWindowController, room.room_uid);
        }
        else if (reply.result == GAMEAPIRESULT_USER_DUPLICATE_ENTRY)
            yield return OkDialog.Create(null, "", $"{StringTable.GetStringTable(IntegrateRoomError3)}\n{NameOf(reply.deplicateEntryCharacterNo)}");
        else
            yield return OkDialog.Tell(IntegrateRoomError2);
    }

    static string NameOf(int characterNo) => GameSystem.inst.charaListDatas.FindCharaInfo(characterNo).inCharaName ?? "";

    /// <summary>Shows the players in a room and lets the player join.</summary>
    public sealed partial class JoinController : RoomDetailContentViewController
    {
        PvpRoomDetailInfo roomDetailInfo;

        // The remaining seconds count from the moment when the server's answer arrived.
        bool isWaiting => Clock.Real - roomDetailInfo.initTime < roomDetailInfo.waitTime_sec;

        public static JoinController Create() => Create<JoinController>();

        public void UpdateContent(DungeonData dungeonData, DungeonElement dungeonElement, PvpRoomDetailInfo roomDetailInfo)
        {
            this.roomDetailInfo = roomDetailInfo;
            UpdateContentInternal(dungeonData, dungeonElement, isCreate: false);
            AddLimits(roomDetailInfo.maximum_join, (roomDetailInfo.limit_lv_min, roomDetailInfo.limit_lv_max), (roomDetailInfo.combatPowerMin, roomDetailInfo.combatPowerMax));
            contentView.joinDetailArea.Active = true;
            contentView.AddButton(IntegrateRoomButtonLabel3, OnClickJoin);
            AddLapButton();
            StartTask(CommonUtilBase.WhileConnecting(ShowMembers()));
        }

        IEnumerator ShowMembers()
        {
            var members = contentView.joinMemberContent.Content!.Object;
            members.ClearCopies();
            foreach (var member in roomDetailInfo.playerInfoS ?? [])
            {
                GetCharacterProfileRespons? profile = null;
                yield return dungeonData.CharacterProfile(reply => profile = reply, member.character_no, isForce: false);
                if (profile is null)
                    continue;
                var cell = PlayerListCellViewController.Create();
                cell.Object.SetParent(members, keepWorld: false);
                cell.UpdateContents(profile, waitIconLoad: false);
                cell.contentView.commentAreaObj.Active = false;
                cell.onClick.Add(_ => ProfileWindowController.Create(profile, navi: frameWindowController.frameWindowNavigation));
            }
        }

        void OnClickJoin()
        {
            if (!taskBlockGroup.isBlocking)
                SetOut(laps: 0);
        }

        void SetOut(int laps) => StartTask(BeginRounds(laps, OnClickJoinInternal()));

        IEnumerator OnClickJoinInternal()
        {
            using var block = taskBlockGroup.Block();
            yield return CommonUtilBase.WhileConnecting(dungeonData.RoomDetailInfo(reply => roomDetailInfo = reply, roomDetailInfo.room_uid, isForce: true));
            if (!isWaiting)
            {
                yield return OkDialog.Tell(IntegrateRoomError5);
                yield break;
            }
            var isReady = false;
            yield return CheckDungeonCondition(answer => isReady = answer, roomDetailInfo, JoinMode.Join);
            if (!isReady)
                yield break;
            // The server lists only rooms that the player can join.
            yield return CommonUtilBase.WhileConnecting(dungeonData.RoomInfoList(
                rooms => isReady = rooms.Exists(room => room.room_uid == roomDetailInfo.room_uid), isForce: true));
            if (!isReady)
            {
                yield return OkDialog.Tell(IntegrateRoomError2);
                yield break;
            }
            yield return Ask(isSure => isReady = isSure);
            if (isReady)
                yield return CheckValidAndAbort(isValid => isReady = isValid, JoinMode.Join);
            if (isReady)
                yield return Join(roomDetailInfo);
        }

        /// <summary>
        /// Asks whether to join, and for the pass code if the room has one. The callback receives true if the player may continue.
        /// </summary>
        IEnumerator Ask(Action<bool> dest)
        {
            var question = StringTable.GetStringTable(IntegrateRoomUI2);
            yield return PlaceAtStake.Find(place => question += $"\n\n{place}", roomDetailInfo.room_uid);
            yield return roomDetailInfo.password is { Length: > 0 }
                ? AskPassCode(dest, roomDetailInfo, $"{question}\n{StringTable.GetStringTable(IntegrateRoomUI3)}")
                : YesNoDialog.Create(dest, question);
        }
    }
}
