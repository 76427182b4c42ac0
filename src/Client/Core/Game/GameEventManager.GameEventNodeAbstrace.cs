public sealed partial class GameEventManager
{
    public abstract class GameEventNodeAbstrace
    {
        public GameEventManager manager => SceneManager.gameEventManager;

        /// <summary>Drops the event when the field changes.</summary>
        public bool resetOnChangeSecene { get; protected set; }

        /// <summary>
        /// GameEventManager polls this in each frame; once it is true, EventAction runs and the
        /// slot is emptied, even if the action throws.
        /// </summary>
        public bool isFire { get; protected set; }

        public abstract void EventAction();
    }
}
