namespace Grimhold.GameServer;

/// <summary>
/// Ends a request with an error body and undoes its changes. None has the code INTERNAL, because a client takes that
/// for a lost session.
/// </summary>
public sealed class Refusal : Exception
{
    private readonly int _status;
    private readonly GrpcStatusCode _code;

    private Refusal(int status, GrpcStatusCode code, string message) : base(message) =>
        (_status, _code) = (status, code);

    public static Refusal Invalid(string message) => new(400, GrpcStatusCode.INVALID_ARGUMENT, message);

    public static Refusal Unauthenticated(string message) => new(401, GrpcStatusCode.UNAUTHENTICATED, message);

    public static Refusal Forbidden(string message) => new(403, GrpcStatusCode.PERMISSION_DENIED, message);

    public static Refusal NotFound(string message) => new(404, GrpcStatusCode.NOT_FOUND, message);

    public static Refusal WrongMethod() => new(405, GrpcStatusCode.UNIMPLEMENTED, "Method not allowed");

    public static Refusal AlreadyExists(string message) => new(409, GrpcStatusCode.ALREADY_EXISTS, message);

    public static Refusal TooLarge(string message = "The body is too large.") =>
        new(413, GrpcStatusCode.RESOURCE_EXHAUSTED, message);

    public static Refusal Unavailable() => new(503, GrpcStatusCode.UNAVAILABLE, "The server cannot do this now.");

    public Response ToResponse() => new(_status, Wire.Write(new ErrorResponse((int)_code, Message)));
}
