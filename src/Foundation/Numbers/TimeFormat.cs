namespace Grimhold.Foundation;

/// <summary>Layouts of a time span: its parts, then "l" or "L" for unit letters and "space" for no colons.</summary>
public enum TimeFormat
{
    ddhhmmss, ddhhmmss_l, ddhhmmss_L, ddhhmmss_space, ddhhmmss_l_space, ddhhmmss_L_space,
    hhmmss, hhmmss_l, hhmmss_L, hhmmss_space, hhmmss_l_space, hhmmss_L_space,
    mmss, mmss_l, mmss_L, mmss_space, mmss_l_space, mmss_L_space,
}
