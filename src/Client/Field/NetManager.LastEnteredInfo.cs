using Morvik.Context.PlayerPrefsService;

public partial class NetManager
{
    public readonly LastEnteredInfo lastEnteredInfo = new();

    /// <summary>Map and position of the character before it entered a room. They are saved with the character's settings.</summary>
    public sealed class LastEnteredInfo
    {
        public int lastFieldNo
        {
            get => CharacterConfig.lastStayFieldNo;
            set => CharacterConfig.lastStayFieldNo = value;
        }

        public Vector3 lastPosition
        {
            get => CharacterConfig.lastStayPosition;
            set => CharacterConfig.lastStayPosition = value;
        }

        public float lastAngle
        {
            get => CharacterConfig.lastStayAngle;
            set => CharacterConfig.lastStayAngle = value;
        }

        /// <summary>
        /// Map and entrance to which the exit of a room leads. This is the home point if the last map is unknown, as after a login on
        /// another device.
        /// </summary>
        public (int field, int entrance) WayBack(int entrance) => lastFieldNo > 0 ? (lastFieldNo, entrance) : (inst.homeFieldNo, inst.homeEntranceNo);

        public void SaveLastState()
        {
            if (SceneManager.inst.currentField is { } field && PlayerController.inst is { } player)
            {
                lastFieldNo = field.field_no;
                lastPosition = player.Transform.Position;
                lastAngle = player.Transform.WorldAngles.Y;
            }
        }

        public void ResetLastState()
        {
            lastFieldNo = 0;
            lastPosition = Vector3.Zero;
            lastAngle = 0;
        }
    }
}
