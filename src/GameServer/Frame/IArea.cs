namespace Grimhold.GameServer;

/// <summary>A group of routes with the tables behind them. <see cref="Server"/> lists all areas.</summary>
public interface IArea
{
    /// <summary>
    /// Runs each time the database is opened, so it says "IF NOT EXISTS". A column that "REFERENCES accounts ON DELETE
    /// CASCADE" makes its rows go when their account is deleted or merged away.
    /// </summary>
    string Tables => "";

    void Map(Routes routes);
}
