public partial class TaskBlockGroup
{
    public static class Global
    {
        /// <summary>
        /// Shared by the whole process, so a key that is marked here blocks callers everywhere that
        /// check the same key.
        /// </summary>
        static readonly TaskBlockGroup globalGroup = new();

        public static bool CheckBlock(object key) => globalGroup.CheckBlock(key);

        public static TaskBlockNode Block(object key) => globalGroup.Block(key);

        public static void UnBlock(object key) => globalGroup.UnBlock(key);
    }
}
