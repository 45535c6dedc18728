/*
 * Checks queues, ranges, random choice and the extension methods for lists, arrays, dictionaries
 * and sequences. The focus is on edges: empty or null input, indexes past the end, repeated
 * values, and whether a call changes its source or returns something new. Random behaviour is
 * pinned by a seed, by comparing sorted contents, or by enough draws to make a chance failure
 * negligible. Tests that need the shared random source start a stage for themselves.
 */
using System.Collections;
using Corvane.Utility.Extensions;

namespace Grimhold.Tests;

public sealed class CollectionTests
{
    [Fact]
    public void A_priority_queue_hands_out_the_least_first()
    {
        var random = new Rng(3);
        var numbers = Enumerable.Range(0, 200).Select(_ => random.Int(0, 50)).ToList();
        var queue = new PriorityQueue<int>();
        numbers.ForEach(queue.Enqueue);

        // ToList makes the dequeues happen exactly once; a lazy sequence would take from the queue
        // again whenever it was read. 200 numbers below about 50 guarantee repeats, which must all
        // come out.
        Assert.Equal(numbers.Order(), numbers.Select(_ => queue.Dequeue()).ToList());
        Assert.Throws<InvalidOperationException>(() => queue.Dequeue());
    }

    [Fact]
    public void A_circular_queue_takes_turns()
    {
        var queue = new CircularQueue<char>("abc");

        // Dequeue hands out an element but keeps it in the round, so five calls on three letters
        // go on with a and b.
        Assert.Equal("abcab", string.Concat(Enumerable.Range(0, 5).Select(_ => queue.Dequeue())));
        // A number given to the constructor is not an element: this queue starts empty.
        Assert.False(new CircularQueue<char>(4).TryDequeue(out _));

        // After five turns c is next. The new letter joins at the end of the round, behind b, so
        // the copy reads c, a, b, d from index 1 on.
        queue.Enqueue('d');
        var copy = new char[5];
        queue.CopyTo(copy, 1);
        Assert.Equal("\0cabd", string.Concat(copy));
        Assert.Equal('c', queue.Peek());
        queue.Clear();
        Assert.False(queue.TryPeek(out _));
    }

    [Fact]
    public void A_cursor_wraps_and_tells_whether_it_moved()
    {
        var queue = new ObjectQueue<string>(["a", "b", "c"]);

        // The cursor starts at a, so one step back wraps to c.
        Assert.True(queue.Previous());
        Assert.Equal("c", queue.CurrentObject);
        // Both calls must report no move: c is already current, and x is not in the queue.
        Assert.False(queue.Set("c") || queue.Set("x"));
        Assert.True(queue.Next());
        Assert.Equal("a", queue.CurrentObject);
        // With a single element the cursor wraps onto itself, which does not count as a move.
        Assert.False(new ObjectQueue<string>(["alone"]).Next());

        var copy = new string[4];
        queue.CopyTo(copy, 1);
        Assert.Equal([null, .. queue.Objects], copy);
        Assert.True(queue.TryGetElementAt(2, out var last) && last == "c" && !queue.TryGetElementAt(3, out _));
    }

    /// <summary>
    /// The uint arguments matter: they do not convert to int, so the extension is called and not
    /// List's own GetRange, which takes a start and a count. 3 and 1 mean indexes 1 to 3, and an
    /// end of 10 is cut to the last index.
    /// </summary>
    [Theory]
    [InlineData(3u, 1u, "bcd")]
    [InlineData(3u, 10u, "de")]
    public void A_range_includes_both_ends_in_any_order(uint start, uint end, string expected) =>
        Assert.Equal(expected, string.Concat("abcde".ToList().GetRange(start, end)));

    [Fact]
    public void Removing_takes_no_more_than_was_asked_for()
    {
        List<string> list = ["x", "y", "x", "x"];

        // Index 4 is one past the end and yields null rather than an exception.
        Assert.Null(list.Pop(4));
        // Each x in the argument removes one x from the front, so the third stays.
        Assert.Equal(["y", "x"], list.RemoveMultiple(["x", "x"]));
        Assert.False(list.RemoveSelected(item => item == "z"));
        Assert.Null(new List<string>().PopRandom());
    }

    [Fact]
    public void Shuffling_reorders_the_list_itself_and_a_seed_repeats_it()
    {
        var sorted = Enumerable.Range(0, 30).ToArray();
        List<int> first = [.. sorted], second = [.. sorted], unseeded = [.. sorted];
        first.Shuffle(5);
        second.Shuffle(5);
        unseeded.Shuffle();

        Assert.Equal(first, second);
        // Thirty elements make it practically impossible that a shuffle returns the sorted order.
        Assert.NotEqual(sorted, unseeded);
        Assert.Equal(sorted, unseeded.Order());

        // Both lists have equal contents here, so the same seed picks the same element from each.
        // RandomElement leaves it in place; PopRandom takes it out.
        var drawn = first.RandomElement(8);
        Assert.Equal(drawn, second.PopRandom(8));
        Assert.DoesNotContain(drawn, second);
    }

    [Fact]
    public void A_shuffle_for_looks_leaves_the_luck_of_play_alone()
    {
        float luck;
        // Records the first shared number of a fresh stage. The second stage must give the same
        // one, which fails if the shuffle in between draws from Rng.Shared.
        using (Stage.Start()) luck = Rng.Shared.Float();
        int[] cards = [.. Enumerable.Range(0, 30)];
        using var stage = Stage.Start();

        Corvane.Utility.Extensions.ListExtensions.Shuffle(cards);

        Assert.NotEqual(cards.Order(), cards);
        Assert.Equal(luck, Rng.Shared.Float());
    }

    [Fact]
    public void Weights_decide_how_often_an_index_is_drawn()
    {
        float[] weights = [1, 0, 3];
        var draws = Enumerable.Range(0, 4000).Select(_ => weights.GetWeightedRandomIndex()).ToList();

        Assert.DoesNotContain(1, draws);
        // Index 2 has 3 of 4 parts of the weight, so about 3000 of 4000 draws. The margin of 200
        // is some seven standard deviations.
        Assert.InRange(draws.Count(index => index == 2), 2800, 3200);
    }

    [Fact]
    public void A_range_of_whole_numbers_yields_both_its_ends()
    {
        var range = new MinMaxSliderInt(3, 5);

        Assert.Equal([3, 4, 5], Enumerable.Range(0, 200).Select(_ => range.GetRandomValue()).Distinct().Order());
        Assert.Equal([3, 4, 5], Enumerable.Range(0, 9).Where(n => new MinMaxSliderBigInt(3, 5).IsBetweenRange(n)));
    }

    [Fact]
    public void Pairs_are_written_as_analytics_wants_them() =>
        Assert.Equal("[A: 3,B: 1]", new Dictionary<string, int> { ["A"] = 3, ["B"] = 1 }.ToAnalyticsArray());

    [Fact]
    public void Additions_and_moves_leave_the_other_elements_in_order()
    {
        var list = "abcd".ToList();

        Assert.Equal([false, true], [list.AddIfNotContains('b'), list.AddIfNotContains('e')]);
        // Called by its full name because another ListExtensions is used in these tests as well.
        // Index 2 is c, so the list becomes c, a, b, d, e.
        global::Gameplay.Core.Loot.UI.ListExtensions.MoveItemAtIndexToFront(list, 2);
        // The second call finds no d any more and returns the default character.
        Assert.Equal(['d', '\0'], [list.RemoveAndReturn('d'), list.RemoveAndReturn('d')]);
        Assert.Equal("cabe", string.Concat(list));
    }

    [Fact]
    public void A_random_choice_from_nothing_is_either_an_error_or_the_default()
    {
        using var stage = Stage.Start();
        List<string> list = ["a", "b", "c"];

        Assert.Equal(list, Enumerable.Range(0, 50).Select(_ => list.RandomItem()).Distinct().Order());
        // Three removals empty the list, and the assertions below on an empty list depend on that.
        Assert.Equal(["a", "b", "c"], Enumerable.Range(0, 3).Select(_ => list.RemoveRandom()).Order());
        Assert.Throws<IndexOutOfRangeException>(list.RandomItem);
        Assert.Throws<IndexOutOfRangeException>(list.RemoveRandom);
        // Each operand is reached only when the one before it is null, so a single assertion
        // covers the whole chain.
        Assert.Null(list.PopRandom() ?? list.RandomElement() ?? new Dictionary<int, int>().RandomValue());
        Assert.Equal("value", new Dictionary<string, string> { ["key"] = "value" }.RandomValue());
    }

    [Fact]
    public void A_borrowed_list_comes_back_clean_and_is_lent_once_even_if_released_twice()
    {
        var borrowed = "old".ToListPooled();
        borrowed.ReleaseToPool();
        // If the second release put the list into the pool again, first and second would be the
        // same object and their letters would mix.
        borrowed.ReleaseToPool();

        var (first, second) = ("ab".ToListPooled(), "cd".ToListPooled());

        Assert.Same(borrowed, first);
        Assert.Equal(("ab", "cd"), (string.Concat(first), string.Concat(second)));
    }

    [Fact]
    public void Arrays_and_sequences_differ_where_there_is_no_predicate_or_no_element()
    {
        int[] numbers = [3, 1, 2];

        Assert.Empty(numbers.FindAll(null));
        // AsEnumerable changes the static type and so the overload: without a predicate the array
        // version finds nothing, while the sequence version returns its source.
        Assert.Same(numbers, numbers.AsEnumerable().FindAll(null));
        Assert.Equal([3, 1], numbers.RemoveSelected(number => number == 2));
        // The mean of 2 also shows that RemoveSelected left the array whole: (3 + 1 + 2) / 3. An
        // empty array gives NaN, a null one 0.
        Assert.Equal([2, float.NaN, 0], [numbers.Mean(), Array.Empty<int>().Mean(), ((int[]?)null).Mean()]);
        Assert.Equal(["a"], new object?[] { 1, null, "a" }.SafeCast<string>());

        EnumerableExtensions.Sort(numbers, (a, b) => b - a);
        Assert.Equal([3, 2, 1], numbers);
    }

    [Fact]
    public void What_is_missing_is_answered_and_what_is_of_a_wrong_kind_throws()
    {
        int[]? none = null;
        object[] mixed = [1, "a"];
        var prices = new Dictionary<string, int> { ["a"] = 1 };
        var copy = prices.Duplicate();
        copy.AddOrUpdate("a", 2);
        copy.AddOrUpdate("b", 3);

        Assert.Equal([-1, -1], [none.FindIndex(_ => true), "ab".FindIndex(letter => letter == 'x')]);
        Assert.Equal(1, "ab".FindIndex(letter => letter == 'b'));
        Assert.True(none.IsNullOrEmpty() && new List<int>().IsNullOrEmpty() && !mixed.IsNullOrEmpty());
        Assert.Equal((1, "[a: 2,b: 3]"), (prices["a"], copy.ToAnalyticsArray()));
        Assert.Equal([null, "x"], [new Hashtable().SafeGet("k"), new Hashtable { ["k"] = "x" }.SafeGet("k")]);
        // With two type arguments SafeCast throws on the text, whereas the version with one, used
        // on strings above, skips what does not fit.
        Assert.Throws<InvalidCastException>(() => mixed.SafeCast<object, int>());
        Assert.Throws<InvalidCastException>(() => mixed.UnsafeCast<int>());
        Assert.Equal(Enum.GetNames<HookKind>(), HookKind.Late.GetValues().Select(kind => $"{kind}"));

        var sum = 0;
        // A null action is passed over and the source still comes back, which allows chaining.
        // Below, the array and the sequence version each add 1 + 2, making 6.
        Assert.Same(mixed, mixed.ForEach((Action<object>?)null));
        new[] { 1, 2 }.ForEach(number => sum += number).AsEnumerable().ForEach(number => sum += number);
        Assert.Equal(6, sum);
    }

    /// <summary>
    /// Declared against the order of its numbers on purpose of the check above: Enum.GetNames sorts
    /// by value, so GetValues must give Early before Late.
    /// </summary>
    private enum HookKind
    {
        Late = 2,
        Early = 1,
    }
}
