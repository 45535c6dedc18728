/*
 * Turns sheet rows into queues by gathering rewards and prices until the next step or queue
 * begins. Each conversion uses a new SheetReader, which goes through the rows once from top to
 * bottom and carries its state from row to row. Closing a step moves what was gathered into the
 * steps, and closing a queue moves the steps into the result. Cells that cannot be parsed are
 * logged and skipped, so the rest of the sheet is still read.
 */
namespace Grimhold.Meta;

/// <summary>
/// Reads the queues from a sheet with two header rows. Each row holds a reward and a way to pay, or one of them; a row
/// without a queue id or a step number continues the one above it.
/// </summary>
public sealed class InfiniteOfferQueueDataConverter : RawSheetConverter
{
    private const int HeaderRows = 2;
    /// <summary>
    /// The price fills columns 2 to 4, the reward's id is in 5 and its amount in 6.
    /// </summary>
    private const int QueueColumn = 0, StepColumn = 1, PriceColumn = 2, RewardColumn = 5;

    /// <summary>After the reward come pairs of cells, each replacing the one before.</summary>
    private const int MostReplacements = 9;

    private const int SuspiciousReplacements = 7;

    protected override object ConvertInternal(List<List<string>> rows, Type targetType)
    {
        var queues = new SheetReader().Read(rows);
        return targetType.IsArray ? queues.ToArray() : new DataDictionary<InfiniteOfferQueueData>(queues);
    }

    /// <summary>
    /// Rows may be shorter than the header; a missing cell reads as empty.
    /// </summary>
    private static string Cell(List<string> row, int column) => column < row.Count ? row[column].Trim() : "";

    /// <summary>
    /// Null means an empty cell or an unreadable id, but only the second is logged.
    /// </summary>
    private static RewardData? ReadReward(List<string> row, int column, int rowIndex)
    {
        if (Cell(row, column) is not { Length: > 0 } id) return null;

        Cell(row, column + 1).TryParseAmount(out var amount);
        try
        {
            if (RewardUtil.SplitCombinedId(id).Type != RewardType.None
                && RewardUtil.TryGetInstanceWith(id, (double)amount, out var reward)) return reward;
        }
        catch (ArgumentException)
        {
            // An unknown name is reported like an unknown kind.
        }

        Log.Error($"Couldn't parse reward data at row:{rowIndex}");
        return null;
    }

    /// <summary>
    /// Builds a chain: each replacement is attached to the one before it, not to the first reward.
    /// An empty or unreadable id ends it, so pairs after a gap are not read.
    /// </summary>
    private static void ReadReplacements(RewardData reward, List<string> row, int rowIndex)
    {
        var depth = 0;
        // Depth 0 reads column 7 and depth 8 reads column 23, the last one allowed.
        while (depth < MostReplacements && ReadReward(row, RewardColumn + 2 * (depth + 1), rowIndex) is { } replacement)
        {
            reward.SetReplacementReward(replacement);
            (reward, depth) = (replacement, depth + 1);
        }

        // Only a warning; a chain of seven to nine is kept.
        if (depth >= SuspiciousReplacements) Log.Error("Replacement reward depth reached iter limit, not expected!");
    }

    private sealed class SheetReader
    {
        private readonly List<InfiniteOfferQueueData> _queues = [];

        private List<InfiniteOfferStepData> _steps = [];
        private List<PurchaseConfigurationData> _options = [];
        private List<RewardData> _rewards = [];
        private string _queueId = "";
        private int _lastRewardRow;
        /// <summary>
        /// Keeps the first number of a queue from closing a step that has not begun.
        /// </summary>
        private bool _hasNumberedStep;

        public List<InfiniteOfferQueueData> Read(List<List<string>> rows)
        {
            for (var index = HeaderRows; index < rows.Count; index++) ReadRow(rows[index], index);
            // A queue is otherwise closed by the next id, and the last one has none after it.
            CloseQueue();
            return _queues;
        }

        private void ReadRow(List<string> row, int index)
        {
            // Repeating the current id continues the queue; only a different one closes it.
            if (Cell(row, QueueColumn) is not "" and var id && id != _queueId)
            {
                if (_queueId != "") CloseQueue();
                _queueId = id;
            }

            if (int.TryParse(Cell(row, StepColumn), out var number))
            {
                // The number's value is not stored or compared: 1, 2, 5 gives three steps, and a
                // repeated 1 starts a new step too. A 0 leaves the open step running.
                if (_hasNumberedStep && number != 0) CloseStep();
                _hasNumberedStep = true;
            }

            // Slicing a shorter row would throw, so its price is not read.
            if (row.Count >= RewardColumn) ReadPrice(row[PriceColumn..RewardColumn], index);
            if (ReadReward(row, RewardColumn, index) is not { } reward) return;

            ReadReplacements(reward, row, index);
            _rewards.Add(reward);
            _lastRewardRow = index;
        }

        private void ReadPrice(List<string> cells, int index)
        {
            // Blank price cells are normal in a row that only adds a reward, so they are not
            // logged.
            if (cells.TryParsePurchaseConfiguration(out var option)) _options.Add(option);
            else if (!cells.TrueForAll(string.IsNullOrWhiteSpace))
                Log.Error($"Couldn't parse purchase config at row:{index}");
        }

        /// <summary>A step that cannot be bought would stop its queue forever, so it is left out.</summary>
        private void CloseStep()
        {
            // The step receives these very lists, so they are replaced afterwards and not cleared.
            // A price without rewards still makes a step.
            if (_options.Count > 0) _steps.Add(new(_rewards, _options));
            else if (_rewards.Count > 0) Log.Error($"Dropping the step without a price at row:{_lastRewardRow}");

            (_rewards, _options) = ([], []);
        }

        private void CloseQueue()
        {
            // Prices left over without a reward make no last step and are dropped.
            if (_rewards.Count > 0) CloseStep();
            // A queue needs at least one step with a reward, or it is left out.
            if (_steps.Exists(step => step.Rewards.Count > 0)) _queues.Add(new(_queueId, _steps));

            (_steps, _options, _hasNumberedStep) = ([], [], false);
        }
    }
}
