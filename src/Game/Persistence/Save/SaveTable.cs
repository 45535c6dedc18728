namespace Grimhold.Persistence;

/// <summary>What a piece of saved state belongs to, and so with what it comes and goes.</summary>
public enum SaveOwner
{
    /// <summary>Stays where it is when another save takes the place of the local one.</summary>
    Device,

    /// <summary>Follows the player's save: into the account, to other devices, and away when it is replaced.</summary>
    Account,
}

/// <summary>The one place that says to whom each document and each preference belongs.</summary>
public static class SaveTable
{
    /// <summary>
    /// Beside those without a cloud copy. Who has paid keeps it, also if the save that he changes to knows of no
    /// purchase.
    /// </summary>
    private static readonly string[] DocumentsOfDevice = ["PurchaseData"];

    /// <summary>What the keys begin with. Every other preference is a part of the game.</summary>
    private static readonly string[] PreferencesOfDevice =
    [
        // The connection and the sign-in.
        "nakama", "Nakama", "Environment", "GooglePlay", "Apple", "Facebook", "EmailPassword",

        // Purchases, advertising and statistics of the installation.
        "restoredPurchases", "IAP_Total_Spending", "isAdsEnabled", "Zentar", "tessik_", "attribution_data_key",
        "session_start_date_key", "first_ad_", "prev_ad_", "total_ads_", "fs_click_", "rv_click_",

        // Settings.
        "Language", "loca_override", "isSoundEnabled", "isVibroEnabled", "AreNotificationsEnabled",
        "loading_background_asset", "DynamicAreaSafeAmount",

        // Tools of the developers.
        "DebugTimeType", "ManualOffsetSecs", "SrIncorrectAttempts", "LevelChangeByCM", "is_layout_edit_enabled",
        "base_layout_edit_",
    ];

    public static SaveOwner OwnerOfDocument(string key) =>
        DocumentsOfDevice.Contains(key) ? SaveOwner.Device : SaveOwner.Account;

    public static SaveOwner OwnerOfPreference(string key)
    {
        foreach (var beginning in PreferencesOfDevice)
        {
            if (key.StartsWith(beginning, StringComparison.Ordinal)) return SaveOwner.Device;
        }

        return SaveOwner.Account;
    }
}
