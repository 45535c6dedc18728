/*
 * Keeps the enabled renderers in an unordered list, where each one's Listing holds its own index
 * so that removal needs no search. Draw filters and sorts them into Seen, lets each add its
 * picture and then, in a second loop, its shade. Seen and Ranks are shared scratch lists, index
 * for index, so draws must not overlap.
 */
using System.Runtime.InteropServices;

namespace Grimhold.Engine;

/// <summary>All renderers that are enabled.</summary>
internal static class Renderers
{
    private static readonly List<Renderer> All = [];
    private static readonly List<Renderer> Seen = [];
    private static readonly List<long> Ranks = [];
    private static int _tickets;

    public static void Add(Renderer renderer)
    {
        renderer.Listing = (All.Count, ++_tickets);
        All.Add(renderer);
    }

    public static void Remove(Renderer renderer)
    {
        var index = renderer.Listing.Index;
        if (index < 0) return;

        // The last renderer fills the gap. When the removed one is itself the last, its index is
        // rewritten here, so it may be set to -1 only afterwards.
        var last = All[index] = All[^1];
        last.Listing = last.Listing with { Index = index };
        All.RemoveAt(All.Count - 1);
        renderer.Listing = (-1, 0);
    }

    public static void Draw(Frame frame)
    {
        FindThoseIn(frame.View);

        foreach (var renderer in Seen)
        {
            Log.Guard(static work => work.renderer.AddTo(work.frame), (renderer, frame), renderer);
        }

        foreach (var renderer in Seen)
        {
            renderer.AddShadeTo(frame);
        }

        Seen.Clear();
    }

    /// <summary>Sorted, since the list is shuffled by every removal and what overlaps must not flicker.</summary>
    private static void FindThoseIn(in View view)
    {
        Ranks.Clear();

        foreach (var renderer in All)
        {
            if (!renderer.ShowsIn(view)) continue;

            Seen.Add(renderer);
            // Order fills the upper 32 bits and the ticket breaks ties: order 1 with ticket 5
            // gives 4294967301, after order 0 with whatever ticket.
            Ranks.Add((long)renderer.Order << 32 | (uint)renderer.Listing.Ticket);
        }

        CollectionsMarshal.AsSpan(Ranks).Sort(CollectionsMarshal.AsSpan(Seen));
    }
}
