using System.Runtime.CompilerServices;
using static TouchButtonManager;

/// <summary>Spectators' camera, which flies freely over a battle or follows a player. The spectator's own character stands still.</summary>
public sealed class DroneController : PlayerController.IRadiconController
{
    /// <summary>Index of the free flight, in which the camera follows nobody, in the list of players to follow.</summary>
    const int FreeCameraIndex = 0;

    const float LaunchHeight = 3, HighestFlight = 30, Speed = 10;
    const float SteepestView = 89;

    static readonly int Ground = Layers.Mask("Ground");

    readonly PlayerController owner = PlayerController.inst;
    readonly CapsuleController droneCC;

    readonly DroneControlPad dronePad;

    /// <summary>
    /// IDs of the players whom the camera can follow, in the order in which they were first seen. The 0 stands for the free flight.
    /// </summary>
    readonly List<int> playerNoList = [0];

    int currentTargetIndex;
    FieldPlayerController? followed;
    EffectController? body;
    bool isOver;

    DroneController()
    {
        var start = GlobalResources.instance.fieldSpecialData.Find(NetManager.inst.channelFieldNo).Find(special => special.type_name == "WatchingCamDefaultPos");
        droneCC = new SceneObject("Drone").Add(new CapsuleController { Height = 0.6f, Radius = 0.3f, StepOffset = 0, Center = Vector3.Zero });
        droneCC.Transform.Position = start?.pos ?? owner.Transform.Position + new Vector3(0, LaunchHeight, 0);
        droneCC.Transform.Rotation = owner.Transform.Rotation;
        SceneManager.effectManager.StartEffect(AddBody, "WATCHING_KITE", float.MaxValue);
        dronePad = DroneControlPad.Create();
        dronePad.onBackKey.Add(End);
        UIManager.MainUIVisible = false;
        UIManager.touchScreenActive = true;
        owner.DoIdling();
        UpdateTarget(null);
    }

    bool IsFree => currentTargetIndex == FreeCameraIndex;

    [ModuleInitializer]
    internal static void Register() => DungeonControllerSuperClass.createDrone = () => new DroneController();

    public bool Update()
    {
        if (isOver || !droneCC.Exists() || !dronePad.Exists() || WasReleased(ButtonType.ShortCut4))
        {
            End();
            return false;
        }
        if (WasReleased(ButtonType.ShortCut3))
            CommonApi.StartScreenshot(ShowControls);
        else if (WasReleased(ButtonType.ShortCut5) || !IsFree && !followed.Exists())
            Turn(1);
        else if (WasReleased(ButtonType.ShortCut6))
            Turn(-1);
        if (IsFree)
            droneCC.Move((owner.GetInputDirection() with { Y = Climb() }) * (float)Clock.Delta * Speed);
        return true;
    }

    public void End()
    {
        if (isOver)
            return;
        isOver = true;
        if (droneCC.Exists())
            droneCC.Object.Destroy();
        if (dronePad.Exists())
            dronePad.Object.Destroy();
        owner.playerCamera.SetEventTarget(null);
        if (IsFree)
            HoldCamera(isFree: false);
        if (NetManager.inst.isLogin)
            UIManager.MainUIVisible = true;
    }

    void AddBody(EffectController? kite)
    {
        if (isOver)
            kite?.Object.Destroy();
        else if (kite is not null)
        {
            body = kite;
            kite.Object.SetParent(droneCC.Object, keepWorld: false);
            ShowBody();
        }
    }

    // Hides the camera's model during the free flight, because it would block the view.
    void ShowBody() => body?.Object.Active = !IsFree;

    static bool WasReleased(ButtonType button) => Off((int)button);

    // The camera sinks by itself if it is too high to find ground below it.
    float Climb()
    {
        var isLow = Physics.Ray(droneCC.Transform.Position, -Vector3.UnitY, HighestFlight, Ground) is not null;
        var rises = isLow && Press((int)ButtonType.ShortCut1);
        var sinks = !isLow || Press((int)ButtonType.ShortCut2);
        return rises == sinks ? 0 : rises ? 1 : -1;
    }

    // Switches to the next player who is still there. The free flight is one of the choices.
    void Turn(int step)
    {
        playerNoList.AddRange(SceneManager.opcManager.opcList.Select(player => player.playerNo).Except(playerNoList).ToArray());
        FieldPlayerController? next;
        do
        {
            currentTargetIndex = (currentTargetIndex + step + playerNoList.Count) % playerNoList.Count;
            next = IsFree ? null : SceneManager.opcManager.GetOPCByPlayerNo(playerNoList[currentTargetIndex]);
        }
        while (next is null && !IsFree);
        UpdateTarget(next);
    }

    void UpdateTarget(FieldPlayerController? player)
    {
        followed = player;
        if (!owner.playerCamera.isFixedCameraMode)
            owner.playerCamera.SaveCurrentDistance();
        HoldCamera(IsFree);
        ShowBody();
        owner.playerCamera.SetEventTarget(player?.Object ?? droneCC.Object);
        dronePad.playerNameText = player is null ? StringTable.GetStringTable(StringTable.TableData.WatchingCamUI2) : Markup.Escape(player.playerName);
        dronePad.canClimb = IsFree;
        ShowControls();
    }

    // During the free flight, the camera looks from its own position and can turn in all directions.
    void HoldCamera(bool isFree)
    {
        var camera = owner.playerCamera;
        if (isFree)
        {
            camera.SetFixedCameraData(0, -SteepestView, SteepestView, 0, 0);
            camera.isFixedCameraMode = true;
            return;
        }
        camera.CheckFixedCameraMode(NetManager.inst.channelFieldNo);
        camera.LoadSavedDistance();
    }

    // Shows the touch controls again, because taking a screenshot hides them.
    void ShowControls()
    {
        if (isOver)
            return;
        UIManager.stickActive = IsFree;
        UIManager.touchScreenActive = true;
    }
}
