/// <summary>Measures a fight between two teams with the largest number of visible characters.</summary>
static class FightFigures
{
    /// <summary>
    /// Seats and player numbers of the fighters run from FirstSeat, 500 to 574, so each fighter has
    /// its own.
    /// </summary>
    const int Fighters = 75, FirstSeat = 500, Strike = 1;

    public static IEnumerable<Figure> Take()
    {
        using var battle = new Battle();
        yield return new("A frame of the town, seen past all that stands there", battle.Before.Milliseconds, "ms", 1);
        yield return new("It allocates", battle.Before.Bytes, "bytes", 0);
        yield return new($"A frame of a field in which {Fighters} characters fight, each beside a pet", battle.Frame.Milliseconds, "ms", 4);
        yield return new("It allocates", battle.Frame.Bytes, "bytes", 20_000);
    }

    sealed class Battle : FieldJourney
    {
        public readonly (double Milliseconds, double Bytes) Before, Frame;

        public Battle()
        {
            EnterField();
            Settle();
            // Has to come before the fighters are added, because they join this same field and
            // would count in it.
            Before = Measure.Frame();
            ShowPetsOfStrangers();
            var fighters = Enumerable.Range(0, Fighters).Select(MakeFighter).ToList();
            var kinds = GlobalResources.instance.petCollectsData.elements;
            // Walks through the kinds of pets by remainder and begins again when there are fewer
            // kinds than fighters.
            for (var i = 0; i < Fighters; i++)
                fighters[i].TakePetNo = kinds[i % kinds.Length].pet_no;
            // Waits for the characters as well as their pets, so that no loading falls into the
            // measured frames.
            Until(() => fighters.TrueForAll(fighter => fighter.avatarObject.Exists() && fighter.PetCtrl.Exists()), "the fighters");
            Settle();
            var strike = GlobalResources.instance.skillData.Find(Strike);
            // The strikes are ordered before Measure.Frame starts its clock. The figures therefore
            // cover what a strike causes within the step, but not the calls made here.
            Frame = Measure.Frame(() =>
            {
                foreach (var fighter in fighters)
                {
                    fighter.ResetAliveTime();
                    // Orders a new strike only when the last one is over, so that the fighters
                    // keep striking without cutting their own motion short. The target lies
                    // straight ahead of the fighter.
                    if (!fighter.skillContoroler.isAttacking())
                        fighter.SetInvokeSkill(Strike, false, fighter.Transform.Position, fighter.Transform.Position + fighter.Transform.Forward, default);
                }
            });
        }

        static FieldPlayerController MakeFighter(int number)
        {
            // Lays out rows of fifteen around the own player, 1.5 apart both ways: number 17
            // stands at x = 2 * 1.5 - 10 = -7 and z = 1 * 1.5 - 3 = -1.5.
            var place = Own.Transform.Position + new Vector3(number % 15 * 1.5f - 10, 0, number / 15 * 1.5f - 3);
            // Even numbers join one team and odd ones the other, so neighbours in a row are foes.
            var info = new ChrInfoResponsePacket
            {
                inSeatNumber = FirstSeat + number, inPlayerNo = FirstSeat + number, hp_rate_100 = 100,
                teamType = number % 2 == 0 ? GameConstants.TeamType.Pc : GameConstants.TeamType.Mob,
            };
            // Files the look under the seat number first. The character added next carries the
            // same number.
            SceneManager.opcManager.AddAvatarInfoTemp(info.inSeatNumber,
                AvatarUtilBase.GetDefaultAvatar(1 + number % 2)!, SkillMotionElement.WEAPON_CATEGORY_ONE_HANDED_SWORD, 0);
            return SceneManager.opcManager.AddNewOPC(info, place, default, ignoreRange: true);
        }
    }
}
