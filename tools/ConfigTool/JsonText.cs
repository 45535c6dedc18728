/*
 * Edits JSON by position, so that text outside the changed places is carried over as it is. The
 * static Change reads the file into a tree of Spans and Items, which hold offsets into the text,
 * and walks it together with the old and the wanted value. It goes down to the smallest part that
 * can be changed alone and collects the replacements in _edits. Apply carries them out at the end,
 * because the offsets are those of the unchanged text. An instance serves a single change.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Grimhold.ConfigTool;

/// <summary>
/// Changes values in the text of a JSON file. What does not change stays as its author wrote it, with all comments.
/// </summary>
internal sealed partial class JsonText
{
    private readonly string _text;
    /// <summary>
    /// Offsets refer to _text, End is exclusive, and edits must not overlap, since Apply cuts them
    /// out one by one.
    /// </summary>
    private readonly List<(int Start, int End, string Text)> _edits = [];
    private int _next;

    private JsonText(string text) => _text = text;

    /// <summary>Gives a member of the file another value.</summary>
    /// <param name="old">The value as the game reads it, or null to write the member anew.</param>
    public static string Change(string text, string member, JToken? old, JToken wanted)
    {
        var file = new JsonText(text);
        var root = file.ReadValue();
        // A member that the file lacks goes after the last one; an empty root has none to follow
        // and is replaced whole.
        if (root.Find(member) is { } written) file.Change(written.Value, old, wanted);
        else if (root.Items is []) file.Replace(root, new JObject { [member] = wanted });
        else file.Insert(root, root.Items.Count, [$"{JsonConvert.ToString(member)}: {Write(wanted, "  ")}"]);
        return file.Apply();
    }

    /// <summary>Lays a value out as the data files do: a line for each row of a table.</summary>
    private static string Write(JToken value, string indent) => value switch
    {
        JArray { First: JObject } table => string.Concat(
            table.Select((row, index) => $"{(index == 0 ? "[" : ",")}\n{indent}  {OnOneLine(row)}")) + $"\n{indent}]",
        _ => OnOneLine(value),
    };

    private static string OnOneLine(JToken value) => value switch
    {
        JObject { Count: > 0 } record => $"{{ {string.Join(", ", record.Properties().Select(MemberText))} }}",
        JArray list => $"[{string.Join(", ", list.Select(OnOneLine))}]",
        _ => value.ToString(Formatting.None),
    };

    private static string MemberText(JProperty member) =>
        $"{JsonConvert.ToString(member.Name)}: {OnOneLine(member.Value)}";

    /// <summary>
    /// Takes whitespace and both kinds of comment from the given position on, possibly none.
    /// Singleline lets a block comment run over several lines.
    /// </summary>
    [GeneratedRegex(@"\G(\s|//[^\n]*|/\*.*?\*/)*", RegexOptions.Singleline)]
    private static partial Regex Filling();

    /// <summary>A comment that follows a value on its line.</summary>
    [GeneratedRegex(@"\G([ \t]*//[^\n]*)?")]
    private static partial Regex Note();

    /// <summary>
    /// A quoted text with its escapes, or a run such as -1.5 or true. The run stops at a slash, so
    /// that 12//x is read as 12 and a comment.
    /// </summary>
    [GeneratedRegex(@"\G(""(\\.|[^""\\])*""|[^\s,\]}/]+)")]
    private static partial Regex Plain();

    private string Apply()
    {
        var text = _text;
        // Goes from the last edit to the first, so that the offsets of those still to come stay
        // right.
        foreach (var (start, end, replacement) in _edits.OrderByDescending(edit => edit.Start))
            text = text[..start] + replacement + text[end..];
        return text;
    }

    private Span ReadValue()
    {
        SkipFilling();
        if (_text[_next] is not ('{' or '['))
        {
            var plain = Plain().Match(_text, _next);
            if (plain.Length == 0) throw new FormatException($"The file cannot be edited: see character {_next}.");
            // Arguments are evaluated from left to right, so the first is the start and the second
            // the end.
            return new(_next, _next += plain.Length, []);
        }

        var (start, items) = (_next++, new List<Item>());
        for (SkipFilling(); _text[_next] is not ('}' or ']'); SkipFilling()) items.Add(ReadItem(_text[start] == '{'));
        return new(start, ++_next, items);
    }

    /// <summary>
    /// The name of a member is read like a value, and the step after it passes the colon.
    /// AfterComma is the position just behind the comma, or null without one; Insert and Remove
    /// need it to keep the commas right.
    /// </summary>
    private Item ReadItem(bool isMember)
    {
        var (start, key) = (_next, "");
        if (isMember)
        {
            var name = ReadValue();
            key = JsonConvert.DeserializeObject<string>(_text[name.Start..name.End])!;
            SkipFilling();
            _next++;
        }

        var value = ReadValue();
        SkipFilling();
        var hasComma = _text[_next] == ',';
        return new(key, start, value, hasComma ? ++_next : null);
    }

    private void SkipFilling() => _next += Filling().Match(_text, _next).Length;

    private int AfterNote(int position) => position + Note().Match(_text, position).Length;

    private string IndentOf(int position)
    {
        var line = _text.LastIndexOf('\n', Math.Max(0, position - 1)) + 1;
        return new string([.. _text[line..position].TakeWhile(char.IsWhiteSpace)]);
    }

    private void Replace(Span place, JToken value) =>
        _edits.Add((place.Start, place.End, Write(value, IndentOf(place.Start))));

    /// <summary>
    /// Goes into a value only where the file and the old value match in shape. An old value of null
    /// fits neither branch and so forces a full rewrite. An empty wanted list is also written
    /// whole, so Remove never has to empty a list.
    /// </summary>
    private void Change(Span place, JToken? old, JToken wanted)
    {
        if (JToken.DeepEquals(old, wanted)) return;

        if (old is JObject oldRecord && wanted is JObject record && CanChangeMembers(place, oldRecord, record))
            ChangeMembers(place, oldRecord, record);
        else if (old is JArray oldList && wanted is JArray list && place.Items.Count == oldList.Count && list.Count > 0)
            ChangeItems(place, oldList, list);
        else
            Replace(place, wanted);
    }

    /// <summary>
    /// Not if the record becomes one of another kind, or if the file spells what differs in a way of its own.
    /// </summary>
    private static bool CanChangeMembers(Span place, JObject old, JObject wanted) =>
        place.Items.Count > 0 && old.Properties().All(member => wanted.ContainsKey(member.Name))
        && (place.Items.TrueForAll(item => old.ContainsKey(item.Key)) || wanted.Properties().All(member =>
            place.Find(member.Name) is not null || JToken.DeepEquals(old[member.Name], member.Value)));

    /// <summary>
    /// A member that the file leaves out is added only if its value changes. If the file has just
    /// a, and b goes from 0 to 5, b is added; if b stays 0, it remains unwritten.
    /// </summary>
    private void ChangeMembers(Span place, JObject old, JObject wanted)
    {
        var added = new List<string>();
        foreach (var member in wanted.Properties())
        {
            if (place.Find(member.Name) is { } written) Change(written.Value, old[member.Name], member.Value);
            else if (!JToken.DeepEquals(old[member.Name], member.Value)) added.Add(MemberText(member));
        }

        Insert(place, place.Items.Count, added);
    }

    /// <summary>Rows that were put in or taken out in one place leave those before and after it alone.</summary>
    private void ChangeItems(Span place, JArray old, JArray wanted)
    {
        if (old.Count == 0)
        {
            Replace(place, wanted);
            return;
        }

        // Counts the equal rows at both ends. From 1, 2, 3 to 1, 9, 8, 3, shorter is 3 and before
        // and after are 1, so edge is 2: the 2 becomes 9, the 8 is inserted behind it, and the 3
        // is not touched.
        var (shorter, before, after) = (Math.Min(old.Count, wanted.Count), 0, 0);
        while (before < shorter && JToken.DeepEquals(old[before], wanted[before])) before++;
        while (after < shorter - before && JToken.DeepEquals(old[old.Count - 1 - after], wanted[wanted.Count - 1 - after]))
            after++;

        var edge = shorter - after;
        for (var i = before; i < edge; i++) Change(place.Items[i].Value, old[i], wanted[i]);
        Insert(place, edge, [.. wanted.Skip(edge).Take(wanted.Count - shorter).Select(OnOneLine)]);
        Remove(place, edge, old.Count - shorter);
    }

    private void Insert(Span place, int index, List<string> values)
    {
        if (values is []) return;

        // Needs at least one item, whose position decides whether new values go on lines of their
        // own or follow after a space.
        var first = place.Items[0].Start;
        var gap = _text[place.Start..first].Contains('\n') ? "\n" + IndentOf(first) : " ";
        if (index == 0)
        {
            _edits.Add((first, first, string.Concat(values.Select(value => $"{value},{gap}"))));
            return;
        }

        var previous = place.Items[index - 1];
        var start = previous.AfterComma ?? previous.Value.End;
        var end = AfterNote(start);
        // A comma that is missing goes before the note, since behind it the comma would be part of
        // the comment. If there was one, the new last value gets one too. Adding 3 to [1, 2] gives
        // [1, 2, 3].
        var (opening, closing) = previous.AfterComma is null ? (",", "") : ("", ",");
        _edits.Add((start, end, opening + _text[start..end] + gap + string.Join("," + gap, values) + closing));
    }

    private void Remove(Span place, int index, int count)
    {
        if (count == 0) return;

        var (first, last) = (place.Items[index], place.Items[index + count - 1]);
        var end = AfterNote(last.AfterComma ?? last.Value.End);
        if (index + count < place.Items.Count)
        {
            while (char.IsWhiteSpace(_text[end])) end++;
            _edits.Add((first.Start, end, ""));
            return;
        }

        var start = first.Start;
        while (char.IsWhiteSpace(_text[start - 1])) start--;
        _edits.Add((start, end, ""));
        // The item that is now last loses its comma if the removed one had none: [1, 2, 3] without
        // 3 would otherwise end as [1, 2,].
        if (index > 0 && last.AfterComma is null && place.Items[index - 1].AfterComma is { } comma)
            _edits.Add((comma - 1, comma, ""));
    }

    /// <summary>The place of a value. A plain one has no items.</summary>
    private sealed record Span(int Start, int End, List<Item> Items)
    {
        public Item? Find(string key) => Items.Find(item => item.Key == key);
    }

    /// <summary>An entry of a list or a record.</summary>
    /// <param name="Key">Empty in a list.</param>
    private sealed record Item(string Key, int Start, Span Value, int? AfterComma);
}
