namespace NakamaHttp;

public sealed record Empty;

/// <summary>The server's clock, in Unix seconds.</summary>
public sealed record TimeResponse(long EpochSeconds = 0);

/// <summary>The body of every refusal. The code is a <see cref="GrpcStatusCode"/>.</summary>
public sealed record ErrorResponse(int Code = 0, string? Message = null);

/// <summary>When something starts and ends, in seconds from now.</summary>
public sealed record TimingData(int StartDeltaSeconds = 0, int EndDeltaSeconds = 0);

/// <summary>Why a call was refused. The numbers are sent over the network, so the order is fixed.</summary>
public enum GrpcStatusCode
{
    OK,
    CANCELLED,
    UNKNOWN,
    INVALID_ARGUMENT,
    DEADLINE_EXCEEDED,
    NOT_FOUND,
    ALREADY_EXISTS,
    PERMISSION_DENIED,
    RESOURCE_EXHAUSTED,
    FAILED_PRECONDITION,
    ABORTED,
    OUT_OF_RANGE,
    UNIMPLEMENTED,
    INTERNAL,
    UNAVAILABLE,
    DATA_LOSS,
    UNAUTHENTICATED,
}
