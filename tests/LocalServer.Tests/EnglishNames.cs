namespace LocalServer;

/// <summary>
/// English names with IDs, such as "Tombola (3201)", for the output of tests. The names in the server's tables are Japanese.
/// </summary>
static class EnglishNames
{
    extension(Server server)
    {
        public string Named(ItemElement item) => server.Named("Items", item.itemNo, item.jpName);

        public string Named(NPCElement npc) => server.Named("NPCs", npc.npcNo, npc.name);

        public string Named(MonsterElement monster) => server.Named("Monsters", monster.monster_no, monster.monster_jname);

        public string Named(FieldElement map) => server.Named("Fields", map.field_no, map.field_jname);

        public string Named(QuestElement quest) => server.Named("Quests", quest.questId, quest.name, column: 2);

        public string Named(AchievementElement achievement) => server.Named("Acheivements", achievement.achive_no, achievement.name, column: 2);

        public string Named(JobElement job) => server.Named("Features", job.id, job.name);

        /// <param name="table">Name of the table.</param>
        /// <param name="id">Key of the row.</param>
        /// <param name="name">Japanese name from the row.</param>
        /// <param name="column">ID of the text in <see cref="RecordCodec.Str8(ref string, int, int, string)"/>.</param>
        public string Named(string table, int id, string name, int column = 1) => $"{server.Names.Of(table, id, column, name).In("en")} ({id})";
    }
}
