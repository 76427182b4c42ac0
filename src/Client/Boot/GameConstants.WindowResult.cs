public partial class GameConstants
{
    /// <summary>How a window was left.</summary>
    public enum WindowResult { Close, Update, InfoUpdate, Back, LOW_DP }
}
