public enum SKILLBOOST_STATE : byte
{
    NONE,

    /// <summary>The boost is running, and some skills are stronger.</summary>
    VALID,
    COOL_TIME,
}
