using System.Collections;
using Morvik.Context.PlayerPrefsService;
using SystemExtension.GameNumber;
using static StringTable.TableData;

namespace GELM.Dungeon;

public abstract partial class RoomDetailContentViewController
{
    /// <summary>Opens a room. The player chooses who may join.</summary>
    public sealed partial class CreateController : RoomDetailContentViewController
    {
        META.RecruitStyleInfo[] recruitStyleInfos = [];
        int selectStyleIndex;

        META.RecruitStyleInfo currentRecruitStyleInfo => recruitStyleInfos[selectStyleIndex];

        // Whether the room can have a pass code. Only rooms of defence battles can.
        bool canPassCode => dungeonData.roomMode == PvpRoomMode.Defense && GlobalResources.instance.constData.enableRoomPassCode && currentRecruitStyleInfo.canPassCode;

        public static CreateController Create() => Create<CreateController>();

        public void UpdateContent(DungeonData dungeonData, DungeonElement dungeonElement)
        {
            UpdateContentInternal(dungeonData, dungeonElement, isCreate: true);
            AddLimits(dungeonElement.joinCapacity, (dungeonElement.lvLimitMin, dungeonElement.lvLimitMax), (dungeonElement.limitInspectionMin, dungeonElement.limitInspectionMax));
            contentView.createDetailArea.Active = true;

            recruitStyleInfos = META.GetValidRecruitStyles(dungeonElement);
            selectStyleIndex = Array.IndexOf(recruitStyleInfos, META.GetRecruitStyle(dungeonElement));
            var choice = contentView.recruitStyleDropdown;
            choice.ClearOptions();
            choice.AddOptions(recruitStyleInfos.Select(info => info.name));
            choice.SetSilently(selectStyleIndex);
            choice.Interactable = recruitStyleInfos.Length > 1;
            ShowStyle();
            contentView.notifyToggle.SetSilently(CharacterConfig.LastDungeonCreateNotify(dungeonData.roomMode));
            contentView.AddButton(IntegrateRoomButtonLabel1, OnClickCreate);
            AddLapButtons();
        }

        protected override void OnCreate()
        {
            contentView.recruitStyleDropdown.OnValueChanged.Add(OnChangeRecruitType);
            contentView.notifyToggle.OnValueChanged.Add(isOn => CharacterConfig.LastDungeonCreateNotify(isOn, dungeonData.roomMode));
        }

        void OnChangeRecruitType(int value)
        {
            selectStyleIndex = Math.Clamp(value, 0, recruitStyleInfos.Length - 1);
            CharacterConfig.LastDungeonCreateJoinGroup((int)currentRecruitStyleInfo.style, dungeonData.roomMode);
            ShowStyle();
        }

        void ShowStyle()
        {
            var needsPower = currentRecruitStyleInfo.needRecommendCp && dungeonElement.joinCapacity > 1 && dungeonElement.recommendInspection > dungeonElement.limitInspectionMin;
            var isForOne = dungeonElement.joinCapacity == 1;
            contentView.recruitStyleNote.Object.Active = needsPower || isForOne;
            if (isForOne)
                contentView.recruitStyleNote.Value = StringTable.RoomForOne;
            else if (needsPower)
                contentView.recruitStyleNote.Value = string.Format(StringTable.RoomNeedsPower, dungeonElement.recommendInspection.CpText());
            contentView.notifyArea.Active = currentRecruitStyleInfo.isNotify;
            contentView.createPassCodeArea.Active = canPassCode;
        }

        void OnClickCreate()
        {
            if (!taskBlockGroup.isBlocking)
                SetOut(laps: 0);
        }

        void SetOut(int laps) => StartTask(BeginRounds(laps, OnClickCreateInternal()));

        IEnumerator OnClickCreateInternal()
        {
            using var block = taskBlockGroup.Block();
            var isReady = false;
            if (META.CheckStyle(currentRecruitStyleInfo.style) is not ConditionResult.None and var missing)
                yield return META.ShowConditionErrorDialog(missing);
            else
                yield return CheckDungeonCondition(answer => isReady = answer, null, JoinMode.Create);
            if (!isReady)
                yield break;
            var passCode = canPassCode ? contentView.createPassCodeField.Text : "";
            var question = StringTable.GetStringTable(IntegrateRoomUI1);
            if (passCode.Length > 0)
                question += $"\n{StringTable.GetStringTable(IntegrateRoomConditionLabel18)}: {Markup.Escape(passCode)}";
            isReady = false;
            yield return RoomEntry.AskWithPlace(yes => isReady = yes, question);
            if (isReady)
                yield return CheckValidAndAbort(isValid => isReady = isValid, JoinMode.Create);
            if (isReady)
                yield return OpenRoom(passCode);
        }

        // Offers the room in which companions wait. Asks only now, because companions often set out at the same time.
        IEnumerator OfferCompanions(Action<bool> dest, HashSet<long> offered)
        {
            PvpRoomDetailInfo? found = null;
            if (currentRecruitStyleInfo.style != RecruitStyle.Single)
                yield return CommonUtilBase.WhileConnecting(dungeonData.FindCompanions(room => found = room, dungeonElement, currentRecruitStyleInfo.style, offered));
            if (found is not { } room)
                yield break;
            offered.Add(room.room_uid);
            // Guests cannot play more rounds than the leader has announced.
            var laps = META.ParseRoomComment(room.comment) is { isAuto: true, replayCount: var most } ? Math.Min(DungeonAutoPlayConfig.replayCount, most) : 0;
            string[] rounds = DungeonAutoPlayConfig.isPlay ? [StringTable.GetStringTable(IntegrateRoomAuto7, laps + 1)] : [];
            var isJoining = false;
            yield return RoomEntry.AskToJoin(yes => isJoining = yes, room, rounds);
            dest(!isJoining);
            if (isJoining && room.password is { Length: > 0 })
                yield return AskPassCode(isKnown => isJoining = isKnown, room, StringTable.GetStringTable(IntegrateRoomUI3));
            if (!isJoining)
                yield break;
            DungeonAutoPlayConfig.replayCount = laps;
            yield return Join(room);
        }

        IEnumerator OpenRoom(string passCode)
        {
            ServerApiResult? result = null;
            var style = currentRecruitStyleInfo;
            yield return RoomEntry.Open(answer => result = answer, OfferCompanions, dest => dungeonData.CreateInstanceRoom(reply => dest(reply.result), dungeonElement,
                campaignElement, style.style, passCode, DungeonAutoPlayConfig.isPlay, DungeonAutoPlayConfig.replayCount, isFirstCreate: true));
            if (result is null)
                yield break;
            if (result == ServerApiResult.GAMEAPIRESULT_OK)
                yield return CommonUtilBase.WhileConnecting(dungeonData.RoomInfoList(null, isForce: true));
            if (result != ServerApiResult.GAMEAPIRESULT_OK || dungeonData.reserveRoomUid < 1)
            {
                yield return OkDialog.Tell(IntegrateRoomError1);
                yield break;
            }
            if (style.isNotify && contentView.notifyToggle.IsOn)
            {
                META.SendRoomCreateNotification(style.style, dungeonElement, dungeonData.npcElement);
                // Waits until the notice about the new room has been sent, because changing maps earlier would drop it.
                yield return CommonUtilBase.WhileConnecting(new RealSeconds(GlobalResources.instance.constData.roomCreateNotifyWaitTime * 0.001));
            }
            if (DungeonAutoPlayConfig.isPlay)
                yield return CommonUtilBase.WhileConnecting(dungeonData.RoomDetailInfo(DungeonAutoPlayConfig.Save, dungeonData.reserveRoomUid, isForce: true));
            yield return RoomEntry.Enter(frameWindowController, dungeonData.reserveRoomUid);
        }
    }
}
