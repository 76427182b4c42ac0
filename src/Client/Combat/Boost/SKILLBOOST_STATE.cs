public enum SKILLBOOST_STATE : byte
{
    NONE,

    /// <summary>The boost is active: some skills are stronger than usual.</summary>
    VALID,
    COOL_TIME,
}
