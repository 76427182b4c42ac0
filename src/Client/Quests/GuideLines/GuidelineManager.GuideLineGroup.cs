public sealed partial class GuidelineManager
{
    /// <summary>A chapter, and how far the player is in it.</summary>
    public sealed class GuideLineGroup(GuideLineGroupElement element)
    {
        readonly Queue<GuideLineElement> guideLineQueue = [];

        /// <summary>It was opened a moment ago, and the player has not looked at it yet.</summary>
        public bool isNew;

        public GuideLineGroupElement element { get; } = element;
        public int groupdId => element.id;

        /// <summary>It was never filled.</summary>
        public bool isNeedFlash { get; private set; } = true;

        public GuideLineElement? processingGuideLine { get; set; }

        /// <summary>Begins again with the first step.</summary>
        public void Flash()
        {
            processingGuideLine = null;
            isNeedFlash = false;
            guideLineQueue.Clear();
            GlobalResources.instance.guideLineData.GetElementToQueue(guideLineQueue, groupdId);
        }

        /// <summary>Takes the next step; it does not come again before the next <see cref="Flash"/>.</summary>
        public GuideLineElement? GetNextElement() => guideLineQueue.TryDequeue(out var next) ? next : null;
    }
}
