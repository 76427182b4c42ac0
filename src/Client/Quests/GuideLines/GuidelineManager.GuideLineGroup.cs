public sealed partial class GuidelineManager
{
    /// <summary>A chapter of the guide line (the game's directions for players), and the player's progress in it.</summary>
    public sealed class GuideLineGroup(GuideLineGroupElement element)
    {
        readonly Queue<GuideLineElement> guideLineQueue = [];

        /// <summary>Whether the chapter was unlocked recently and the player has not looked at it yet.</summary>
        public bool isNew;

        public GuideLineGroupElement element { get; } = element;
        public int groupdId => element.id;

        /// <summary>Whether the steps of the chapter still have to be read from the table.</summary>
        public bool isNeedFlash { get; private set; } = true;

        public GuideLineElement? processingGuideLine { get; set; }

        /// <summary>Reads the steps of the chapter from the table again and restarts at the first one.</summary>
        public void Flash()
        {
            processingGuideLine = null;
            isNeedFlash = false;
            guideLineQueue.Clear();
            GlobalResources.instance.guideLineData.GetElementToQueue(guideLineQueue, groupdId);
        }

        /// <summary>Removes the next step from the queue and returns it. <see cref="Flash"/> refills the queue.</summary>
        public GuideLineElement? GetNextElement() => guideLineQueue.TryDequeue(out var next) ? next : null;
    }
}
